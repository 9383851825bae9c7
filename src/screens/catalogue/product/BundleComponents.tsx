import { useRef } from "react";
import { ActivityIndicator, StyleSheet } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { createRightSelector } from "@/core/session/rights";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { deletePart } from "@/data/catalogue/deletePart";
import type { BundleComponent, Product } from "@/data/catalogue/product";
import { getProductsByIds, selectProductsByIds, updateBundleComponent } from "@/data/catalogue/products";
import { updateVariant } from "@/data/catalogue/variants";
import { unitByIdSelector } from "@/data/dictionarySelectors";
import type { Decimal } from "@/data/orders/order";
import { readNumber } from "@/kit/fields/cleanNumber";
import { LoadFailure } from "@/kit/lists/LoadFailure";
import { useBeside } from "@/kit/record/useRecord";
import type { SheetHandle } from "@/kit/sheets/withAnimation";
import { Toast } from "@/kit/uiKitIndex";
import { getSymbol } from "@/texts/currency";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { PriceEditor } from "../PriceEditor";
import { ProductRow } from "../ProductRow";
import { QuantityEditor } from "../QuantityEditor";
import { PriceCard } from "../variant/PriceCard";
import { cardRouteOf } from "./cardRouteOf";
import { DeleteRowButton, RowsCard } from "./RowsCard";

interface BundleComponentsProps extends ScreenProps<"Product"> {
  product: Product;
  load: { round: number };
  editMode: boolean;
}

/** The components of a bundle, and its price. Each change is saved at once. */
export function BundleComponents({ product: bundle, load, editMode, navigation, route }: BundleComponentsProps) {
  const dispatch = useAppDispatch();
  const mayRemove = useTypeSelector(createRightSelector("products_prices_and_variants_editing"));
  const components = bundle.product_bundle_components;
  const ids = [...new Set(components.map(({ product_id }) => product_id))];
  const products = useTypeSelector((state) => selectProductsByIds(state, ids));
  const { answer, refreshing, failure, refresh } = useBeside(load, () => getProductsByIds(ids), ids.join());
  const quantitySheet =
    useRef<SheetHandle<{ id?: BundleComponent["id"]; quantity?: Decimal | null; unit?: string }>>(null);

  const change = async (componentId: BundleComponent["id"], quantity: number) => {
    await dispatch(updateBundleComponent({ bundleId: bundle.id, componentId, quantity }));
    Toast.showNormal(strings.successResponse);
  };
  const remove = (componentId: BundleComponent["id"]) =>
    dispatch(
      deletePart(partOf(componentId), updateBundleComponent({ bundleId: bundle.id, componentId, destroyMode: true })),
    );

  const open = (product: Product) =>
    navigation.navigate(cardRouteOf(product, route.name), {
      id: product.id,
      title: product.title,
      cachedProduct: product,
    });

  return (
    <RowsCard title={strings.bundleInners}>
      {components.map((component) => {
        const product = products.find(({ id }) => id === component.product_id);
        if (!product && !answer) return null;
        return (
          <ComponentRow
            key={component.id}
            component={component}
            product={product}
            symbol={getSymbol(bundle.currency_code)}
            onPress={(unit) => {
              const { id, quantity } = component;
              if (editMode) quantitySheet.current?.show({ id, quantity, unit });
              else if (product) open(product);
            }}
            onDelete={editMode && mayRemove ? () => remove(component.id) : undefined}
          />
        );
      })}
      {refreshing && products.length < ids.length && (
        <ActivityIndicator size="large" color={colors.loader} style={styles.loader} />
      )}
      {failure && <LoadFailure failure={failure} repeat={refresh} />}
      <BundlePrice bundle={bundle} editMode={editMode} />
      <QuantityEditor
        ref={quantitySheet}
        placeholder={strings.inBundle}
        onChange={({ id, quantity }) => id !== undefined && change(id, quantity ?? 0)}
      />
    </RowsCard>
  );
}

const partOf = (componentId: BundleComponent["id"]) => `components/${componentId}`;

interface ComponentRowProps {
  component: BundleComponent;
  /** Undefined if it was deleted. */
  product?: Product;
  symbol: string;
  onPress: (unit?: string) => void;
  onDelete?: () => void;
}

function ComponentRow({ component, product, symbol, onPress, onDelete }: ComponentRowProps) {
  const unit = useTypeSelector((state) => unitByIdSelector(state, product?.unit ?? "")?.title);
  const variant = product?.variants.find(({ id }) => id === component.variant_id);
  const title = variant ? product?.title : strings.texts.productOrVariantWasDelete;

  return (
    <ProductRow
      cardType="bundle"
      title={title}
      isHidden={!variant}
      withQuantity={!!variant}
      quantity={variant?.quantity}
      quantityInProduct={component.quantity}
      unitKey={product?.unit}
      price={readNumber(variant?.price)}
      symbol={symbol}
      imageUrl={product?.images[0]?.medium_url ?? null}
      styleForImage={picture}
      onPress={() => onPress(unit)}
      rightComponent={
        onDelete && <DeleteRowButton part={partOf(component.id)} title={title ?? ""} onPress={onDelete} />
      }
    />
  );
}

/** The price of a bundle is that of its only variant. */
function BundlePrice({ bundle, editMode }: { bundle: Product; editMode: boolean }) {
  const dispatch = useAppDispatch();
  const sheet = useRef<SheetHandle<{ sale_price?: Decimal | null; title?: string }>>(null);
  const [variant] = bundle.variants;
  const title = strings.totalBundle;

  const save = async (price: number | null) => {
    if (!variant) return;
    // An empty price is sent as well: the server refuses it, and the sheet shows the error.
    await dispatch(updateVariant({ productId: bundle.id, variantId: variant.id, data: { price: price ?? "" } }));
    Toast.showNormal(strings.successResponse);
  };

  return (
    <>
      <PriceCard
        name={title}
        value={`${Math.round(Number(variant?.price)) || "-"} ${getSymbol(bundle.currency_code)}`}
        onPress={editMode && variant ? () => sheet.current?.show({ sale_price: variant.price, title }) : undefined}
      />
      <PriceEditor ref={sheet} onChange={({ sale_price }) => save(sale_price)} />
    </>
  );
}

const picture = { contentFit: "cover" } as const;

const styles = StyleSheet.create({ loader: { padding: 16 } });
