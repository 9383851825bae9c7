import { useState } from "react";
import type { ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { useAppDispatch } from "@/core/state";
import type { Product, Variant, VariantChanges } from "@/data/catalogue/product";
import { getProduct, productRecord } from "@/data/catalogue/products";
import { createVariant } from "@/data/catalogue/variants";
import { NoRecord } from "@/kit/record/NoRecord";
import { RecordForm } from "@/kit/record/RecordForm";
import { useNewRecordForm } from "@/kit/record/useNewRecordForm";
import { useRecord } from "@/kit/record/useRecord";
import { strings } from "@/texts/strings";
import { VariantCard } from "./VariantCard";
import { VariantImages } from "./VariantImages";
import { VariantOptionsCard } from "./VariantOptionsCard";
import { getVariantErrors, optionsOf } from "./variantForm";

/** The form of a new variant. It begins with the option values of the last one. */
export function CreateVariantScreen({ navigation, route }: ScreenProps<"CreateVariant">) {
  const load = useRecord(productRecord, Number(route.params.id));
  const product = load.record ?? (load.failure ? undefined : route.params.cachedProduct);

  if (!product) return <NoRecord load={load} />;
  return <NewVariant navigation={navigation} product={product} />;
}

interface NewVariantProps extends Pick<ScreenProps<"CreateVariant">, "navigation"> {
  product: Product;
}

function NewVariant({ navigation, product }: NewVariantProps) {
  const dispatch = useAppDispatch();
  const [blank] = useState<VariantChanges>(() => {
    const last = product.variants.at(-1);
    return { image_ids: [], option_values: last?.option_values, options: optionsOf(product, last) };
  });

  const form = useNewRecordForm<VariantChanges, Variant>(blank, {
    to: `products/${product.id}/variants`,
    create: (data) => dispatch(createVariant({ productId: product.id, data })),
    newest: async () => (await dispatch(getProduct(product.id))).variants,
    isSame: (variant, { price, options }) =>
      Number(variant.price) === Number(price) &&
      JSON.stringify(optionsOf(product, variant)) === JSON.stringify(options),
    toast: strings.successResponse,
    formatErrors: getVariantErrors,
  });
  useHeaderParams(navigation, { title: strings.newVariant, acceptFunction: form.save });

  return (
    <RecordForm form={form}>
      <VariantImages product={product} editable />
      <VariantOptionsCard product={product} />
      <VariantCard product={product} />
    </RecordForm>
  );
}
