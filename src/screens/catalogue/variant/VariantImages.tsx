import { useRef } from "react";
import type { Product, ProductImage } from "@/data/catalogue/product";
import { useCardInput } from "@/kit/record/useCardInput";
import type { SheetHandle } from "@/kit/sheets/withAnimation";
import { ImagePickModal } from "../product/ImagePickModal";
import { ImagesList } from "../product/ImagesList";
import { useProductImages } from "../product/useProductImages";

/** The product's pictures that show a variant, as a field of the surrounding `RecordForm`. */
export function VariantImages({ product: { id, images }, editable }: { product: Product; editable: boolean }) {
  const { value, change } = useCardInput<ProductImage["id"][]>({ name: "image_ids" });
  const { uploads, uploadImage, offerAgain } = useProductImages(id);
  const sheet = useRef<SheetHandle<ProductImage["id"][]>>(null);
  const chosen = value ?? [];

  return (
    <>
      <ImagesList
        images={images.filter((image) => chosen.includes(image.id))}
        addImage={editable ? () => sheet.current?.show(chosen) : undefined}
      />
      <ImagePickModal
        ref={sheet}
        images={images}
        uploads={uploads}
        uploadImage={uploadImage}
        offerAgain={offerAgain}
        onSubmit={({ image_ids }) => change(image_ids)}
      />
    </>
  );
}
