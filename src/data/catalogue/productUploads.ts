import { Toast } from "@/core/notices/toast";
import { addOnce } from "@/core/requests/addOnce";
import { FORBIDDEN } from "@/core/requests/httpStatus";
import type { RequestFailure } from "@/core/requests/requests";
import type { CompoundAction } from "@/core/state";
import { type Upload, upload } from "@/core/work";
import { strings } from "@/texts/strings";
import type { Product, ProductImage } from "./product";
import { createProductImage } from "./productImages";
import { getProduct } from "./products";

/** Uploads pictures in the background. Returns the images of those that arrived. */
export const addPictures =
  (productId: Product["id"], pictures: Parameters<typeof upload>[1]): CompoundAction<Promise<ProductImage[]>> =>
  async (dispatch) => {
    const images = await dispatch(upload(`products/${productId}`, pictures, (file) => addPicture(productId, file)));
    // After a failure no toast, which would replace the error message.
    if (images.length === pictures.length) Toast.showNormal(strings.photosAdded);
    return images;
  };

const addPicture =
  (
    productId: Product["id"],
    { id, path, filename = `${id}.jpeg`, type = "image/jpeg" }: Upload,
  ): CompoundAction<Promise<ProductImage>> =>
  (dispatch, getState) => {
    const addition = {
      to: `products/${productId}/images/${id}`,
      known: getState().products.records[productId]?.images,
      newest: async () => (await dispatch(getProduct(productId))).images,
      // Phones give many pictures the same name. A picture whose answer has arrived isn't the one that is missing.
      isSame: (image: ProductImage) =>
        image.filename === filename && !getState().products.images.some((sent) => sent.id === image.id),
    };
    const create = () => dispatch(createProductImage({ productId, path, filename, type }));
    return dispatch(addOnce(addition, create)).catch((failure: RequestFailure) => {
      if (failure.response?.status !== FORBIDDEN) Toast.showNormal(strings.errors.uploadImageError);
      throw failure;
    });
  };
