import { useRef, useState } from "react";
import { Toast } from "@/core/notices/toast";
import { FORBIDDEN } from "@/core/requests/httpStatus";
import type { RequestFailure } from "@/core/requests/requests";
import { useAppDispatch } from "@/core/state";
import type { Product, ProductImage } from "@/data/catalogue/product";
import { createProductImage, deleteProductImage } from "@/data/catalogue/productImages";
import type { PickedPicture } from "@/kit/media/getPicture";
import { strings } from "@/texts/strings";

/** Adds pictures to a product and takes them away, each at once, while the user goes on. */
export function useProductImages(productId: Product["id"]) {
  const dispatch = useAppDispatch();
  const [uploading, setUploading] = useState<PickedPicture[]>([]);
  const lastPick = useRef<Promise<unknown>>(Promise.resolve());

  const upload = ({ path, filename, type = "image/jpeg" }: PickedPicture) =>
    dispatch(createProductImage({ productId, path, filename, type })).catch((failure: RequestFailure) => {
      if (failure.response?.status !== FORBIDDEN) Toast.showNormal(strings.errors.uploadImageError);
    });

  const uploadAll = async (pictures: PickedPicture[]) => {
    const created: ProductImage[] = [];
    for (const picture of pictures) {
      const image = await upload(picture);
      if (image) created.push(image);
      setUploading((now) => now.filter((other) => other !== picture));
    }
    // It would hide what was said about one that failed.
    if (created.length === pictures.length) Toast.showNormal(strings.successResponse);
    return created;
  };

  return {
    /** Still on their way. */
    uploading,

    /** Gives those that arrived. One after the other: the first picked is to be the first shown. */
    uploadImage: (pictures: PickedPicture[]): Promise<ProductImage[]> => {
      setUploading((now) => [...now, ...pictures]);
      const created = lastPick.current.then(() => uploadAll(pictures));
      lastPick.current = created;
      return created;
    },

    deleteImage: (imageId: ProductImage["id"]) =>
      dispatch(deleteProductImage({ productId, imageId })).then(
        () => Toast.showNormal(strings.successResponse),
        () => undefined,
      ),
  };
}
