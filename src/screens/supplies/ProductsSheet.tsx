import { navigate } from "@/core/navigation";
import { useTypeSelector } from "@/core/state";
import { siteCurrencySelector } from "@/data/dictionarySelectors";
import type { Order, OrderLine } from "@/data/orders/order";
import { readNumber } from "@/kit/fields/cleanNumber";
import { useDictionaries } from "@/kit/lists/useDictionaries";
import { type InSheet, withAnimation } from "@/kit/sheets/withAnimation";
import { Toast } from "@/kit/uiKitIndex";
import { getSymbol } from "@/texts/currency";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { ProductRow } from "../catalogue/ProductRow";
import type { useLineProducts } from "../orders/lines/useLineProducts";

type ProductsProps = InSheet<Order> & ReturnType<typeof useLineProducts>;

function Products({ data: { order_lines = [] }, products, isRemoved, closeModal }: ProductsProps) {
  const currency = useTypeSelector(siteCurrencySelector);
  useDictionaries(["siteCurrencies"]);

  const renderLine = (line: OrderLine) => {
    const product = products.find(({ id }) => id === line.product_id);
    const variant = product?.variants.find(({ id }) => id === line.variant_id);
    const isMissing = isRemoved(line);
    const open = () => {
      if (product) {
        closeModal();
        navigate("ProductInOrder", { id: product.id, title: product.title, cachedProduct: product });
      } else if (isMissing) {
        Toast.showNormal(strings.supplies.noAdditionalInfo);
      }
    };

    return (
      <ProductRow
        key={line.id}
        title={line.title}
        itemId={line.sku}
        quantity={readNumber(variant?.quantity)}
        withQuantity={!!product}
        unitKey={line.unit ?? undefined}
        price={line.total_price}
        symbol={currency && getSymbol(currency)}
        imageUrl={product?.images[0]?.medium_url ?? null}
        styleForImage={{ contentFit: "cover" }}
        statusParams={!product && isMissing ? notInStore : undefined}
        onPress={open}
      />
    );
  };

  return order_lines.map(renderLine);
}

const notInStore = { text: strings.supplies.notInTarvelo, textColor: colors.text, backgroundColor: colors.gray_5 };

/** The products of one order. */
export const ProductsSheet = withAnimation(Products, strings.products);
