import type { Product, Variant } from "@/data/catalogue/product";
import { getProductImage } from "@/data/catalogue/productImages";
import { ProductPicture } from "@/kit/basics/ProductPicture";
import { useLoad } from "@/kit/lists/useLoad";

interface LoadingImageProps {
  variant?: Variant;
  product?: Product;
}

/** The variant's picture. Until it is loaded, the product's first picture is shown. */
export function LoadingImage({ variant, product }: LoadingImageProps) {
  const images = product?.images ?? [];
  const imageId = variant?.image_id ?? null;
  const held = images.find(({ id }) => id === imageId);
  const { answer } = useLoad(
    () => getProductImage({ productId: variant?.product_id ?? 0, imageId: imageId ?? 0 }),
    held ? null : imageId,
  );
  return <ProductPicture source={(held ?? answer ?? images[0])?.medium_url} />;
}
