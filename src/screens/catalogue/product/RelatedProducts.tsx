import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import type { ScreenProps } from "@/core/navigation";
import { createRightSelector } from "@/core/session/rights";
import { type CompoundAction, useAppDispatch, useTypeSelector } from "@/core/state";
import { deletePart } from "@/data/catalogue/deletePart";
import type { Product, Variant } from "@/data/catalogue/product";
import { getProductsByIds } from "@/data/catalogue/products";
import {
  createSimilarsProduct,
  createSupplementariesProduct,
  deleteSimilarsProduct,
  deleteSupplementariesProduct,
  loadSimilarsProduct,
  loadSupplementariesProduct,
} from "@/data/catalogue/relatedProducts";
import { ProductPicture } from "@/kit/basics/ProductPicture";
import { HorizontalList, useTileSize } from "@/kit/lists/HorizontalList";
import { useBeside } from "@/kit/record/useRecord";
import { CustomText, NativeTouchable, Toast } from "@/kit/uiKitIndex";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { cardRouteOf } from "./cardRouteOf";
import { DeleteVeil } from "./DeleteSign";

const kinds = {
  supplementaries: {
    title: strings.supplementaries,
    load: loadSupplementariesProduct,
    add: (productId: number, id: number) => createSupplementariesProduct({ productId, supplementary_ids: [id] }),
    remove: (productId: number, supplementaryId: number) =>
      deleteSupplementariesProduct({ productId, supplementaryId }),
  },
  similars: {
    title: strings.similars,
    load: loadSimilarsProduct,
    add: (productId: number, id: number) => createSimilarsProduct({ productId, similar_ids: [id] }),
    remove: (productId: number, similarId: number) => deleteSimilarsProduct({ productId, similarId }),
  },
};

interface RelatedProductsProps extends ScreenProps<"Product"> {
  kind: keyof typeof kinds;
  product: Product;
  load: { round: number };
  editMode: boolean;
}

/** Other products that are offered with this one. A press opens one or, in edit mode, removes it. */
export function RelatedProducts({ kind, product, load, editMode, navigation, route }: RelatedProductsProps) {
  const { title, load: loadIds, add, remove } = kinds[kind];
  const dispatch = useAppDispatch();
  const mayEdit = useTypeSelector(createRightSelector("products_info_editing"));
  const size = useTileSize();
  const [isAdding, runOnce] = useRunOnce();
  const related = useBeside(load, () => loadRelated(loadIds, product.id), product.id);
  const [changes, setChanges] = useState<{ round: number; make: (rows: Product[]) => Product[] }[]>([]);
  // The answer to a load that began before a change may not contain it, so the change is applied to it.
  const rows = changes
    .filter(({ round }) => round >= (related.answeredRound ?? 0))
    .reduce((now, { make }) => make(now), related.answer ?? []);

  const change = useStableCallback((make: (rows: Product[]) => Product[]) =>
    setChanges((before) => [...before, { round: related.round, make }]),
  );

  const partOf = (other: Product) => `products/${product.id}/${kind}/${other.id}`;
  const takeAway = (other: Product) =>
    dispatch(
      deletePart(partOf(other), async () => {
        await dispatch(remove(product.id, other.id));
        change((now) => now.filter(({ id }) => id !== other.id));
      }),
    );

  const choose = useStableCallback((_variant: Variant, _quantity: number, _key: string, other: Product) => {
    const { id } = product;
    navigation.navigate(route.name, { id, title: product.title }, { pop: true, merge: true });
    if (other.id === id) Toast.showError(strings.errors.productCantAddSelf);
    else if (rows.some((row) => row.id === other.id)) Toast.showError(strings.errors.productAllreadyAdded);
    else {
      runOnce(async () => {
        await dispatch(add(id, other.id));
        change((now) => [...now.filter((row) => row.id !== other.id), other]);
        Toast.showNormal(strings.successResponse);
      }, other.id);
    }
  });

  const pick = () =>
    navigation.push(route.name.endsWith("InOrder") ? "ProductsInOrder" : "Products", {
      keyToReturn: route.key,
      supplementaryMode: true,
      choiceCallback: choose,
    });

  const open = (other: Product) =>
    navigation.push(cardRouteOf(other, route.name), { id: other.id, title: other.title, cachedProduct: other });

  return (
    <HorizontalList
      data={rows}
      title={title}
      addFunction={mayEdit ? pick : undefined}
      fetching={related.refreshing || isAdding}
      renderItem={({ item }) => (
        <NativeTouchable
          onPress={() => (editMode ? takeAway(item) : open(item))}
          accessibilityLabel={editMode ? spokenName(strings.buttons.delete, item.title) : item.title}
          style={{ width: size }}
        >
          <View>
            <ProductPicture source={item.images[0]?.medium_url} size={size} />
            {editMode && <DeleteVeil part={partOf(item)} />}
          </View>
          <CustomText type="caption1" numberOfLines={2} style={styles.title}>
            {item.title}
          </CustomText>
        </NativeTouchable>
      )}
    />
  );
}

/** The server returns only the ids of related products. */
const loadRelated =
  (load: typeof loadSimilarsProduct, productId: Product["id"]): CompoundAction<Promise<Product[]>> =>
  async (dispatch) => {
    const related = await dispatch(load(productId));
    return related.length > 0 ? dispatch(getProductsByIds(related.map(({ id }) => id))) : [];
  };

const styles = StyleSheet.create({ title: { paddingTop: 4 } });
