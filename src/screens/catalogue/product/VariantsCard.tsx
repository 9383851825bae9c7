import { StyleSheet, View } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { createRightSelector } from "@/core/rights";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { Toast } from "@/core/toast";
import type { Product, Variant } from "@/data/catalogue/product";
import { deleteVariant } from "@/data/catalogue/variants";
import { CardNB, CustomText, NativeTouchable, TarveloIcon, TextButton } from "@/kit/uiKitIndex";
import { alert } from "@/platform/alert";
import { getSymbol } from "@/texts/currency";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { ProductRow } from "../ProductRow";

interface VariantsCardProps extends ScreenProps<"Product"> {
  product: Product;
  editMode: boolean;
}

/** What a product costs and how much there is of it, in each of its forms. In choice mode a press chooses one. */
export function VariantsCard({ product, navigation, route, editMode }: VariantsCardProps) {
  const dispatch = useAppDispatch();
  const mayEdit = useTypeSelector(createRightSelector("products_info_editing"));
  const mayDelete = useTypeSelector(createRightSelector("products_prices_and_variants_editing"));
  const { choiseMode = false, choiceCallback, keyToReturn = "" } = route.params;
  const { id, title, variants, option_names, unit, currency_code } = product;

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
    dispatch(deleteVariant({ productId: id, variantId })).then(
      () => Toast.showNormal(strings.successResponse),
      () => undefined,
    );
  const askToDelete = (variant: Variant) =>
    alert(strings.deleteVariant, strings.areYouSure, [
      { text: strings.buttons.cancel, style: "cancel" },
      { text: strings.buttons.delete, style: "destructive", onPress: () => remove(variant.id) },
    ]);

  return (
    <CardNB style={styles.card}>
      <View style={styles.header}>
        <CustomText type="body-medium" accessibilityRole="header" style={styles.title}>
          {strings.productVariants}
        </CustomText>
        {mayEdit && !choiseMode && <TextButton title={strings.addVariant} onPress={add} />}
      </View>
      {variants.map((variant) => (
        <ProductRow
          key={variant.id}
          title={variant.title || title}
          itemId={variant.sku}
          price={variant.price}
          symbol={getSymbol(currency_code)}
          quantity={variant.quantity}
          unitKey={unit}
          onPress={() => open(variant)}
          rightComponent={
            editMode && mayDelete ? (
              <NativeTouchable
                onPress={() => askToDelete(variant)}
                accessibilityLabel={spokenName(strings.buttons.delete, variant.title || title)}
                style={styles.delete}
              >
                <TarveloIcon name="delete" size={24} color={colors.danger} />
              </NativeTouchable>
            ) : undefined
          }
        />
      ))}
    </CardNB>
  );
}

const styles = StyleSheet.create({
  card: { borderBottomWidth: 0 },
  header: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    paddingTop: 12,
    paddingBottom: 4,
  },
  title: { flex: 1 },
  delete: { alignSelf: "stretch", width: 48, alignItems: "center", justifyContent: "center" },
});
