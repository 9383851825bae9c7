import { StyleSheet } from "react-native";
import { type ScreenNavigation, visit } from "@/core/navigation";
import { openBackOfficePath } from "@/core/navigation/backOffice";
import { createRightSelector } from "@/core/session/rights";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import type { Collection } from "@/data/catalogue/collection";
import type { Product, ProductChanges } from "@/data/catalogue/product";
import { putIntoCollections, updateProduct } from "@/data/catalogue/products";
import { NavigateRow } from "@/kit/rows/NavigateRow";
import { CardNB, CustomText, NativeTouchable, Toast } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

interface ProductLinksProps {
  product: Product;
  navigation: ScreenNavigation;
}

/**
 * Leads to the properties and options. What is chosen there is saved at once, without the card's typing. A bundle has no
 * options, but a page in the back office.
 */
export function ProductLinks({ product, navigation, isBundle }: ProductLinksProps & { isBundle: boolean }) {
  const dispatch = useAppDispatch();
  const accessProductEdit = useTypeSelector(createRightSelector("products_info_editing"));
  const { id } = product;
  const part = { id, accessProductEdit };

  const save = async (data: ProductChanges) => {
    await dispatch(updateProduct({ id, data }));
    Toast.showNormal(strings.successResponse);
  };

  return (
    <CardNB style={styles.row}>
      <Link
        title={strings.productProperties}
        onPress={() => navigation.navigate("Properties", { ...part, saveProperties: save })}
      />
      {isBundle ? (
        <Link title={strings.productParametres} onPress={() => dispatch(openBackOfficePath(`products/${id}`))} />
      ) : (
        <Link
          title={strings.productOptions}
          onPress={() => navigation.navigate("Options", { ...part, saveOptions: save })}
        />
      )}
    </CardNB>
  );
}

const Link = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <NativeTouchable onPress={onPress} style={styles.link}>
    <CustomText color="buttonText" style={styles.text}>
      {title}
    </CustomText>
  </NativeTouchable>
);

/** Leads to the choice of the categories in which the product stands. */
export function CategoriesLink({ product: { id } }: Pick<ProductLinksProps, "product">) {
  const dispatch = useAppDispatch();
  const accessProductEdit = useTypeSelector(createRightSelector("products_info_editing"));

  const saveCollections = async (ids: Collection["id"][]) => {
    await dispatch(putIntoCollections(id, ids));
    Toast.showNormal(strings.successResponse);
  };

  const params = { id, saveCollections, accessProductEdit };
  return (
    <CardNB>
      <NavigateRow
        label={strings.categories}
        onPress={() => visit("ProductsStack", { screen: "CollectionsPick", params })}
      />
    </CardNB>
  );
}

const styles = StyleSheet.create({
  // Large texts stand below one another. The first line lies outside.
  row: { flexDirection: "row", flexWrap: "wrap", overflow: "hidden" },
  link: {
    flexGrow: 1,
    minWidth: "50%",
    minHeight: 48,
    alignItems: "center",
    justifyContent: "center",
    marginLeft: -1,
    paddingHorizontal: 16,
    borderLeftWidth: 1,
    borderColor: colors.border,
  },
  text: { textAlign: "center" },
});
