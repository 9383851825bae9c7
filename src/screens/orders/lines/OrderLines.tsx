import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useTypeSelector } from "@/core/state";
import { trackEvent } from "@/core/tracking";
import { stockCurrenciesSelector } from "@/data/dictionarySelectors";
import { convertPrice } from "@/data/orders/convertPrice";
import { FieldError } from "@/kit/fields/FieldError";
import { RowsNearby } from "@/kit/forms/RowsNearby";
import { useDictionaries } from "@/kit/lists/useDictionaries";
import { useFormMessage } from "@/kit/record/useFormMessage";
import { headingRow } from "@/kit/rows/headingRow";
import type { SheetHandle } from "@/kit/sheets/withAnimation";
import { CardNB, CustomText, TextButton } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { type EditedLine, LineEditor } from "./LineEditor";
import { LINE_HEIGHT, OrderLineRow } from "./OrderLineRow";
import { OrderSums, type OrderSumsProps } from "./OrderSums";
import { useLineProducts } from "./useLineProducts";
import { useProductPicker } from "./useProductPicker";

interface OrderLinesProps extends OrderSumsProps, Pick<Parameters<typeof LineEditor>[0], "currentOrder"> {
  disableLinesEdit?: boolean;
  /** The load of a saved order, which loads the stock of its products again, too. */
  load?: Parameters<typeof useLineProducts>[1];
  /** Adds, changes or deletes a line. If it returns a promise, the sheet stays open until that is fulfilled. */
  lineEditorOnChange: Parameters<typeof LineEditor>[0]["onChange"];
}

/** The lines and totals of an order. The caller saves the changes. */
export function OrderLines({
  disableLinesEdit = false,
  load,
  currentOrder,
  lineEditorOnChange,
  ...sums
}: OrderLinesProps) {
  const { order, disableInfoEdit = false } = sums;
  const lines = order.order_lines ?? noLines;
  const editor = useRef<SheetHandle<EditedLine>>(null);
  const currencies = useTypeSelector(stockCurrenciesSelector);
  useDictionaries(["stockCurrencies", "units"]);
  const { products, isRemoved } = useLineProducts(lines, load);
  const linesError = useFormMessage("items");
  const sumError = useFormMessage("minimum_price");
  const quantityError = useFormMessage("quantity");
  const isLocked = disableLinesEdit || disableInfoEdit;

  const openCatalogue = useProductPicker((variant, quantity, product) => {
    const sale_price = convertPrice(variant.price, product, order, currencies) ?? undefined;
    const held = lines.find(({ variant_id }) => variant_id === variant.id);
    if (held) return editor.current?.show({ line: held, product, price: sale_price });
    const title = variant.title ? `${product.title} (${variant.title})` : product.title;
    const line = { variant_id: variant.id, product_id: product.id, title, sale_price, quantity };
    editor.current?.show({ line, product, isNew: true });
  });
  const addProduct = () => {
    openCatalogue();
    if (order.id) trackEvent("add_product_to_order");
  };

  return (
    <CardNB>
      <LineEditor
        ref={editor}
        currencyCode={order.currency_code}
        products={products}
        isRemoved={isRemoved}
        disableLinesEdit={isLocked}
        currentOrder={currentOrder}
        onChange={lineEditorOnChange}
      />
      <View style={styles.header}>
        <CustomText type="body-medium" accessibilityRole="header">
          {strings.cart}
        </CustomText>
        {!isLocked && <TextButton title={strings.addProduct} onPress={addProduct} />}
      </View>
      <View style={styles.errors}>
        <FieldError error={linesError} />
        <FieldError error={sumError} />
        <FieldError error={quantityError && `${strings.quantity} ${quantityError}`} />
      </View>
      <RowsNearby
        rows={lines}
        rowHeight={LINE_HEIGHT}
        renderRow={(line, index) => (
          <OrderLineRow
            key={line.id ?? line.variant_id}
            item={line}
            index={index}
            products={products}
            isGone={isRemoved(line)}
            currencyCode={order.currency_code}
            onLineClick={(pressed) => editor.current?.show({ line: pressed })}
          />
        )}
      />
      <OrderSums {...sums} />
    </CardNB>
  );
}

const noLines: [] = [];

const styles = StyleSheet.create({
  header: { ...headingRow, paddingVertical: 8 },
  errors: { paddingHorizontal: 16 },
});
