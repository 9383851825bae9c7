import type { Product, Variant } from "@/data/catalogue/product";
import { getProductImage } from "@/data/catalogue/productImages";
import { ProductPicture } from "@/kit/basics/ProductPicture";
import { useLoad } from "@/kit/lists/useLoad";

interface LoadingImageProps {
  variant?: Variant;
  product?: Product;
}

/** A variant's own picture, or the product's first until it is there. */
export function LoadingImage({ variant, product }: LoadingImageProps) {
  const images = product?.images ?? [];
  const imageId = variant?.image_id;
  const held = images.find(({ id }) => id === imageId) ?? images[0];
  if (!variant || !imageId || held?.id === imageId) return <ProductPicture source={held?.medium_url} />;
  return <OwnImage productId={variant.product_id} imageId={imageId} standIn={held?.medium_url} />;
}

/** Mounted only where something has to be loaded: an order may have a hundred rows. */
function OwnImage({ standIn, ...own }: { productId: number; imageId: number; standIn?: string | null }) {
  const { answer } = useLoad(() => getProductImage(own), own.imageId);
  return <ProductPicture source={answer?.medium_url ?? standIn} />;
}
