import { FlashList } from "@shopify/flash-list";
import { useEffect, useState } from "react";
import type { ScreenProps } from "@/core/navigation";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import type { Collection } from "@/data/catalogue/collection";
import {
  collectionTree,
  getCollection,
  getCollections,
  loadAllBelow,
  rootCollectionSelector,
} from "@/data/catalogue/collections";
import type { Product } from "@/data/catalogue/product";
import { Lockable } from "@/kit/basics/Lockable";
import type { AcceptParams } from "@/kit/header/AcceptButton";
import { LoadFailure } from "@/kit/lists/LoadFailure";
import { useLoad } from "@/kit/lists/useLoad";
import { useAcceptance } from "@/kit/record/useAcceptance";
import { useLaidOver } from "@/kit/record/useLaidOver";
import { ActivityIndicatorCustom } from "@/kit/uiKitIndex";
import { colors } from "@/theme/palettes";
import { type OfProduct, PresentProduct } from "../PresentProduct";
import { PickedCollections } from "./PickedCollections";
import { TreeRow } from "./TreeRow";

declare module "@/core/navigation" {
  interface Routes {
    CollectionsPick: AcceptParams & {
      /** The product's id. */
      id: Product["id"];
      saveCollections: (ids: Collection["id"][]) => unknown;
      accessProductEdit?: boolean;
    };
  }
}

/** The categories of a product, above the whole tree to choose from. */
export const CollectionsPickScreen = (props: ScreenProps<"CollectionsPick">) => (
  <PresentProduct id={props.route.params.id}>{(given) => <CollectionsPick {...props} {...given} />}</PresentProduct>
);

function CollectionsPick({ navigation, route, product, current }: ScreenProps<"CollectionsPick"> & OfProduct) {
  const dispatch = useAppDispatch();
  const { saveCollections, accessProductEdit = false } = route.params;
  const { collections_ids } = product;
  const { value: ids, over, change } = useLaidOver(collections_ids);
  const [loadingIds, setLoadingIds] = useState<Collection["id"][]>([]);
  const collections = useTypeSelector((state) => state.collections);
  const root = useTypeSelector(rootCollectionSelector);
  const missing = useLoad(() => async (dispatch, getState) => {
    const known = getState().collections;
    const loads = collections_ids.filter((id) => !known.records[id]).map((id) => dispatch(getCollection(id)));
    if (!rootCollectionSelector(getState())) loads.push(dispatch(getCollections({ parent_id: null })) as never);
    await Promise.all(loads);
  });
  const isSaving = useAcceptance(navigation, {
    accept: async () => saveCollections?.(over((await current()).collections_ids)),
    hasChanges: [...ids].sort().join() !== [...collections_ids].sort().join(),
  });

  const open = async ({ id }: Collection) => {
    if (loadingIds.includes(id)) return;
    setLoadingIds((now) => [...now, id]);
    await dispatch(loadAllBelow(id)).catch(() => undefined);
    setLoadingIds((now) => now.filter((other) => other !== id));
  };
  useEffect(() => {
    if (root && accessProductEdit) open(root);
  }, [root?.id]);

  const toggle = ({ id }: Collection) => {
    const isPicked = ids.includes(id);
    change((now) => {
      const others = now.filter((other) => other !== id);
      return isPicked ? others : [...others, id];
    });
  };

  return (
    <Lockable isLocked={isSaving} style={{ flex: 1, backgroundColor: colors.screenBackground }}>
      <ActivityIndicatorCustom fetching={missing.refreshing || isSaving} />
      <FlashList
        data={accessProductEdit ? collectionTree({ collections }) : []}
        extraData={[ids, loadingIds]}
        keyExtractor={({ collection }) => String(collection.id)}
        renderItem={({ item }) => (
          <TreeRow
            {...item}
            isPicked={ids.includes(item.collection.id)}
            isLoading={loadingIds.includes(item.collection.id)}
            onPress={open}
            onPick={toggle}
          />
        )}
        ListHeaderComponent={
          <>
            {missing.failure && <LoadFailure failure={missing.failure} repeat={missing.refresh} />}
            <PickedCollections
              collections={ids.flatMap((id) => collections.records[id] ?? [])}
              onRemove={accessProductEdit ? toggle : undefined}
              hasTree={accessProductEdit && !!root}
            />
          </>
        }
        maintainVisibleContentPosition={{ disabled: true }}
        contentContainerStyle={{ paddingBottom: 24 }}
      />
    </Lockable>
  );
}
