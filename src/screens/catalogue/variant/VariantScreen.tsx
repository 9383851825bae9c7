import type { ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { createRightSelector } from "@/core/session/rights";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import type { Product, Variant, VariantChanges } from "@/data/catalogue/product";
import { productRecord } from "@/data/catalogue/products";
import { updateVariant } from "@/data/catalogue/variants";
import { NoRecord } from "@/kit/record/NoRecord";
import { RecordForm } from "@/kit/record/RecordForm";
import { layOver } from "@/kit/record/typing";
import { useRecord } from "@/kit/record/useRecord";
import { useRecordForm } from "@/kit/record/useRecordForm";
import { VariantCard } from "./VariantCard";
import { VariantImages } from "./VariantImages";
import { VariantOptionsCard } from "./VariantOptionsCard";
import { getVariantErrors, optionsOf } from "./variantForm";

/** The form of a variant. The check in the header saves it. */
export function VariantScreen({ navigation, route }: ScreenProps<"Variant">) {
  const { variantId, cachedProduct } = route.params;
  const load = useRecord(productRecord, Number(route.params.productId));
  const product = load.record ?? (load.failure ? undefined : cachedProduct);
  const variant = variantIn(product, Number(variantId));
  // When a colleague deletes the variant, its form is unmounted, but the header still has its save function.
  useHeaderParams(navigation, variant ? {} : { acceptFunction: null });

  if (!product || !variant) return <NoRecord load={load.record ? { ...load, failure: "gone" } : load} />;
  return (
    <VariantForm key={variant.id} navigation={navigation} product={product} variant={variant} current={load.current} />
  );
}

const variantIn = (product: Product | undefined, variantId: Variant["id"]) =>
  product?.variants.find(({ id }) => id === variantId);

interface VariantFormProps extends Pick<ScreenProps<"Variant">, "navigation"> {
  product: Product;
  variant: Variant;
  current: () => Promise<Product>;
}

function VariantForm({ navigation, product, variant, current }: VariantFormProps) {
  const dispatch = useAppDispatch();
  const mayEdit = useTypeSelector(createRightSelector("products_prices_and_variants_editing"));
  const maySeeCost = useTypeSelector(createRightSelector("products_cost_prices"));
  const maySeeKinds = useTypeSelector(createRightSelector("products_price_kinds"));

  const values = valuesOf(product, variant);
  /** The server replaces all options or pictures, so the changes are applied to those that the variant has now. */
  const withWhole = async (changes: VariantChanges): Promise<VariantChanges> => {
    if (!changes.options && !changes.image_ids) return changes;
    const now = await current();
    const { options, image_ids } = layOver(valuesOf(now, variantIn(now, variant.id)), changes, values);
    return { ...changes, ...(changes.options && { options }), ...(changes.image_ids && { image_ids }) };
  };
  const form = useRecordForm<VariantChanges, Variant>(values, {
    // Only the changed fields: meanwhile pieces may have been sold, or a colleague may have changed the price.
    send: async (changes) => {
      const data = await withWhole(changes as VariantChanges);
      return dispatch(updateVariant({ productId: product.id, variantId: variant.id, data }));
    },
    formatErrors: getVariantErrors,
  });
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

const valuesOf = (product: Product, variant?: Variant): VariantChanges => ({
  ...variant,
  options: optionsOf(product, variant),
});
