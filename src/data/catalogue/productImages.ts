import { createImageBlob } from "@/core/requests/fileTransfer";
import { createThunk, withFields } from "@/core/requests/requests";
import type { Product, ProductImage, VideoLink } from "./product";

export const [createProductImage, createProductImageThunk] = createThunk<
  { productId: Product["id"]; path: string; filename?: string; type: string },
  ProductImage
>(
  "create/products/images",
  ({ productId, path, filename, type }) => ({
    url: `~products/${productId}/images.json`,
    about: `products/${productId}`,
    method: "POST",
    data: createImageBlob(path, filename, type),
    isFormData: true,
  }),
  withFields("id"),
);

interface ImageKey {
  productId: Product["id"];
  imageId: ProductImage["id"];
}

export const [getProductImage, getProductImageThunk] = createThunk<ImageKey, ProductImage>(
  "show/products/images",
  ({ productId, imageId }) => ({ url: `~products/${productId}/images/${imageId}.json` }),
);

export const [deleteProductImage, deleteProductImageThunk] = createThunk<ImageKey>(
  "delete/products/images",
  ({ productId, imageId }) => ({
    url: `~products/${productId}/images/${imageId}.json`,
    about: `products/${productId}`,
    method: "DELETE",
  }),
);

/** Sets the order in which a product's images are shown. */
export const [orderProductImages, orderProductImagesThunk] = createThunk<{
  productId: Product["id"];
  ids: ProductImage["id"][];
}>("order/products/images", ({ productId, ids }) => ({
  url: "~images/order.json",
  about: `products/${productId}`,
  method: "POST",
  data: { images_positions: ids },
}));

/** Sorts a product's images by a list of ids. Images that aren't on the list come last. */
export const inOrder = (images: readonly ProductImage[], ids: readonly ProductImage["id"][]) => {
  const placeOf = ({ id }: ProductImage) => (ids.includes(id) ? ids.indexOf(id) : ids.length);
  return [...images].sort((a, b) => placeOf(a) - placeOf(b));
};

export const [createVideoUrl, createVideoUrlThunk] = createThunk<{ product_id: Product["id"]; url: string }, VideoLink>(
  "create/video",
  (data) => ({ url: "~mobile/video_links.json", about: `products/${data.product_id}`, method: "POST", data }),
  withFields("id"),
);

export const [deleteVideoUrl, deleteVideoUrlThunk] = createThunk<{ product_id: Product["id"]; id: VideoLink["id"] }>(
  "delete/video",
  ({ product_id, id }) => ({
    url: `~mobile/video_links/${id}.json`,
    about: `products/${product_id}`,
    method: "DELETE",
  }),
);
