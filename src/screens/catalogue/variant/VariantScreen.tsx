import type { ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { createRightSelector } from "@/core/session/rights";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import type { Product, Variant, VariantChanges } from "@/data/catalogue/product";
import { productRecord } from "@/data/catalogue/products";
import { updateVariant } from "@/data/catalogue/variants";
import { NoRecord } from "@/kit/record/NoRecord";
import { RecordForm } from "@/kit/record/RecordForm";
import { useRecord } from "@/kit/record/useRecord";
import { useRecordForm } from "@/kit/record/useRecordForm";
import { VariantCard } from "./VariantCard";
import { VariantImages } from "./VariantImages";
import { VariantOptionsCard } from "./VariantOptionsCard";
import { getVariantErrors, optionsOf } from "./variantForm";

/** One variant of a product. The check in the header saves. */
export function VariantScreen({ navigation, route }: ScreenProps<"Variant">) {
  const { variantId, cachedProduct } = route.params;
  const card = useRecord(productRecord, Number(route.params.productId));
  const product = card.record ?? cachedProduct;
  const variant = product?.variants.find(({ id }) => id === Number(variantId));

  if (!product || !variant) return <NoRecord card={card.record ? { ...card, failure: "gone" } : card} />;
  return <VariantForm key={variant.id} navigation={navigation} product={product} variant={variant} />;
}

interface VariantFormProps extends Pick<ScreenProps<"Variant">, "navigation"> {
  product: Product;
  variant: Variant;
}

function VariantForm({ navigation, product, variant }: VariantFormProps) {
  const dispatch = useAppDispatch();
  const mayEdit = useTypeSelector(createRightSelector("products_prices_and_variants_editing"));
  const maySeeCost = useTypeSelector(createRightSelector("products_cost_prices"));
  const maySeeKinds = useTypeSelector(createRightSelector("products_price_kinds"));

  const form = useRecordForm<VariantChanges, Variant>(
    { ...variant, options: optionsOf(product, variant) },
    {
      // Only what was changed here: meanwhile some may have been sold, or a colleague may have set another price.
      send: (changes, { options }) => {
        const data = { ...(changes as VariantChanges), ...(changes.options && { options }) };
        return dispatch(updateVariant({ productId: product.id, variantId: variant.id, data }));
      },
      formatErrors: getVariantErrors,
    },
  );
  useHeaderParams(navigation, { acceptFunction: mayEdit ? form.save : null });

  return (
    <RecordForm form={form}>
      <VariantImages product={product} editable={mayEdit} />
      <VariantOptionsCard product={product} editable={mayEdit} />
      <VariantCard
        product={product}
        editable={mayEdit}
        withoutCostPrice={!maySeeCost}
        withoutCustomPrices={!maySeeKinds}
      />
    </RecordForm>
  );
}
