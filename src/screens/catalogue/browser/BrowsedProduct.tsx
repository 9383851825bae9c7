import { Pressable, StyleSheet } from "react-native";
import type { Product } from "@/data/catalogue/product";
import type { DraggableRow } from "@/kit/lists/DraggableSectionList";
import { TarveloIcon } from "@/kit/uiKitIndex";
import { getSymbol } from "@/texts/currency";
import { colors } from "@/theme/palettes";
import { ProductRow } from "../ProductRow";
import { buildMetaInfo } from "./buildMetaInfo";

interface Props {
  product: Product;
  onPress: (product: Product) => void;
  onLongPress: (product: Product) => void;
  /** Set if the products can be sorted by dragging. */
  dragged?: DraggableRow<Product>;
}

export const BrowsedProduct = ({ product, onPress, onLongPress, dragged }: Props) => (
  <ProductRow
    title={product.title}
    {...buildMetaInfo(product.variants)}
    symbol={getSymbol(product.currency_code)}
    unitKey={product.unit}
    imageUrl={product.images[0]?.medium_url ?? null}
    styleForImage={picture}
    isHidden={product.is_hidden}
    isActive={dragged?.isActive}
    onPress={() => onPress(product)}
    onLongPress={() => onLongPress(product)}
    movable={dragged?.movable}
    leftComponent={
      dragged && (
        // Hidden from screen readers and keyboards, which move the row itself.
        <Pressable onLongPress={dragged.drag} delayLongPress={200} aria-hidden tabIndex={-1} style={styles.handle}>
          {grip}
        </Pressable>
      )
    }
  />
);

// One element for all rows, so that React doesn't render it again while the list scrolls.
const grip = <TarveloIcon name="drag-vertical" size={24} color={colors.secondaryText} />;
const picture = { contentFit: "cover" } as const;

const styles = StyleSheet.create({
  handle: { width: 40, minHeight: 44, alignSelf: "stretch", alignItems: "center", justifyContent: "center" },
});
