import { Toast } from "@/core/notices/toast";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { dropUpload, type Upload, uploadsTo } from "@/core/work";
import type { Product, ProductImage } from "@/data/catalogue/product";
import { deleteProductImage } from "@/data/catalogue/productImages";
import { addPictures } from "@/data/catalogue/productUploads";
import type { PickedPicture } from "@/kit/media/getPicture";
import { ActionSheet } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

/** Adds pictures to a product and takes them away, each at once, while the user goes on. */
export function useProductImages(productId: Product["id"]) {
  const dispatch = useAppDispatch();
  const record = `products/${productId}`;

  return {
    /** Those that haven't arrived, whichever screen sent them. */
    uploads: useTypeSelector((state) => uploadsTo(state, record)),

    /** Gives those that arrived. */
    uploadImage: (pictures: PickedPicture[]) => dispatch(addPictures(productId, pictures)),

    /** For one that has failed. */
    offerAgain: (upload: Upload) =>
      ActionSheet.show({
        name: strings.buttons.photo,
        options: [strings.buttons.repeat, strings.buttons.delete],
        callback: (choice) =>
          choice === 0 ? dispatch(addPictures(productId, [upload])) : dispatch(dropUpload({ record, id: upload.id })),
      }),

    deleteImage: (imageId: ProductImage["id"]) =>
      dispatch(deleteProductImage({ productId, imageId })).then(
        () => Toast.showNormal(strings.successResponse),
        () => undefined,
      ),
  };
}
