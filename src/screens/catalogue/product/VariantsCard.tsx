import type { ScreenProps } from "@/core/navigation";
import { createRightSelector } from "@/core/session/rights";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { deletePart } from "@/data/catalogue/deletePart";
import type { Product, Variant } from "@/data/catalogue/product";
import { deleteVariant } from "@/data/catalogue/variants";
import { FurtherDown } from "@/kit/basics/FurtherDown";
import { readNumber } from "@/kit/fields/cleanNumber";
import { TextButton, Toast } from "@/kit/uiKitIndex";
import { alert } from "@/platform/alert";
import { getSymbol } from "@/texts/currency";
import { strings } from "@/texts/strings";
import { ProductRow } from "../ProductRow";
import { DeleteRowButton, RowsCard } from "./RowsCard";

interface VariantsCardProps extends ScreenProps<"Product"> {
  product: Product;
  editMode: boolean;
}

/** The variants of a product with their prices and stock. In choice mode a press chooses one for an order. */
export function VariantsCard({ product, navigation, route, editMode }: VariantsCardProps) {
  const dispatch = useAppDispatch();
  const mayEdit = useTypeSelector(createRightSelector("products_info_editing"));
  const mayDelete = useTypeSelector(createRightSelector("products_prices_and_variants_editing"));
  const { choiseMode = false, choiceCallback, keyToReturn = "" } = route.params;
  const { id, title, variants, option_names } = product;

  const open = (variant: Variant) => {
    if (choiseMode) return choiceCallback?.(variant, 1, keyToReturn, product);
    navigation.navigate("Variant", {
      title: variant.title || title || strings.variant,
      productId: id,
      variantId: variant.id,
      cachedProduct: product,
    });
  };

  const add = () => {
    if (option_names.length === 0) Toast.showNormal(strings.errors.firstAddOption);
    else navigation.navigate("CreateVariant", { id, title: strings.newVariant, cachedProduct: product });
  };

  const remove = (variantId: Variant["id"]) =>
    dispatch(deletePart(`variants/${variantId}`, deleteVariant({ productId: id, variantId })));
  const askToDelete = (variant: Variant) =>
    alert(strings.deleteVariant, strings.areYouSure, [
      { text: strings.buttons.cancel, style: "cancel" },
      { text: strings.buttons.delete, style: "destructive", onPress: () => remove(variant.id) },
    ]);

  // The rows that are visible when the card opens. In choice mode they are above the pictures and texts.
  const inSight = choiseMode ? 12 : 4;
  const rows = { product, open, askToDelete: editMode && mayDelete ? askToDelete : undefined };

  return (
    <RowsCard
      title={strings.productVariants}
      action={mayEdit && !choiseMode && <TextButton title={strings.addVariant} onPress={add} />}
    >
      <Rows variants={variants.slice(0, inSight)} {...rows} />
      {variants.length > inSight && (
        <FurtherDown>
          <Rows variants={variants.slice(inSight)} {...rows} />
        </FurtherDown>
      )}
    </RowsCard>
  );
}

interface RowsProps {
  variants: readonly Variant[];
  product: Product;
  open: (variant: Variant) => void;
  askToDelete?: (variant: Variant) => void;
}

const Rows = ({ variants, product: { title, unit, currency_code }, open, askToDelete }: RowsProps) =>
  variants.map((variant) => (
    <ProductRow
      key={variant.id}
      title={variant.title || title}
      itemId={variant.sku}
      price={readNumber(variant.price)}
      symbol={getSymbol(currency_code)}
      quantity={variant.quantity}
      unitKey={unit}
      onPress={() => open(variant)}
      rightComponent={
        askToDelete && (
          <DeleteRowButton
            part={`variants/${variant.id}`}
            title={variant.title || title}
            onPress={() => askToDelete(variant)}
          />
        )
      }
    />
  ));
