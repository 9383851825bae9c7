import { useAppDispatch, useTypeSelector } from "@/core/state";
import { dropUpload, type Upload, uploadsTo } from "@/core/work";
import { deletePart } from "@/data/catalogue/deletePart";
import type { Product, ProductImage } from "@/data/catalogue/product";
import { deleteProductImage } from "@/data/catalogue/productImages";
import { addPictures } from "@/data/catalogue/productUploads";
import type { PickedPicture } from "@/kit/media/getPicture";
import { ActionSheet } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";

/** Adds and deletes a product's pictures. Each change is sent at once, in the background. */
export function useProductImages(productId: Product["id"]) {
  const dispatch = useAppDispatch();
  const record = `products/${productId}`;
  const uploads = useTypeSelector((state) => uploadsTo(state, record));
  const sendAgain = () =>
    dispatch(
      addPictures(
        productId,
        uploads.filter(({ hasFailed }) => hasFailed),
      ),
    );

  return {
    /** Running and failed uploads, whichever screen started them. */
    uploads,

    /** Returns the images whose upload succeeded. */
    uploadImage: (pictures: PickedPicture[]) => dispatch(addPictures(productId, pictures)),

    /** Asks whether to delete this failed upload or to retry all failed ones. */
    offerAgain: ({ id }: Upload) =>
      ActionSheet.show({
        name: strings.buttons.photo,
        options: [strings.buttons.repeat, strings.buttons.delete],
        callback: (choice) => (choice === 0 ? sendAgain() : dispatch(dropUpload({ record, id }))),
      }),

    deleteImage: (imageId: ProductImage["id"]) =>
      dispatch(deletePart(`images/${imageId}`, deleteProductImage({ productId, imageId }))),
  };
}
