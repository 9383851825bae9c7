/*
 * Leads from a product's card to the screens for its properties, options and categories. Those
 * screens don't save by themselves: each gets a callback in its params, which dispatches the
 * change and then shows a toast. The right to edit travels along as `accessProductEdit`, so the
 * links stay visible without it and the opened screen is told whether the user may change
 * anything.
 */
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
 * Links to the screens for properties and options, which save at once, apart from the card's form. A bundle has no options:
 * it links to its page in the back office.
 */
export function ProductLinks({ product, navigation, isBundle }: ProductLinksProps & { isBundle: boolean }) {
  const dispatch = useAppDispatch();
  const accessProductEdit = useTypeSelector(createRightSelector("products_info_editing"));
  const { id } = product;
  // The params that the "Properties" and "Options" screens share; each adds its callback under a
  // name of its own.
  const part = { id, accessProductEdit };

  // Serves both screens, as each hands over only the fields it has changed. The toast waits for
  // the update: if that rejects, no success is shown and the rejection reaches the screen that
  // called.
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

/**
 * Grows to fill its row, so a link that wraps onto a row of its own takes the full width.
 */
const Link = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <NativeTouchable onPress={onPress} style={styles.link}>
    <CustomText color="buttonText" style={styles.text}>
      {title}
    </CustomText>
  </NativeTouchable>
);

/** The link to the screen for the product's categories. */
export function CategoriesLink({ product: { id } }: Pick<ProductLinksProps, "product">) {
  const dispatch = useAppDispatch();
  const accessProductEdit = useTypeSelector(createRightSelector("products_info_editing"));

  // Takes the ids of collections and not `ProductChanges`, since the categories are saved by an
  // action of their own. Here too the toast appears only once the saving has succeeded.
  const saveCollections = async (ids: Collection["id"][]) => {
    await dispatch(putIntoCollections(id, ids));
    Toast.showNormal(strings.successResponse);
  };

  // The callback is bound to this product's id, so the screen that picks the categories passes
  // nothing but their ids.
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

/**
 * With a `minWidth` of 50% at most two links share a row. `minHeight` and not a fixed height lets
 * a link grow with a title of several lines.
 */
const styles = StyleSheet.create({
  // Wraps with large texts. `overflow` hides the left border of each row's first link.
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
