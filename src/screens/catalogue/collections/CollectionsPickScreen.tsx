import { FlashList } from "@shopify/flash-list";
import { useEffect, useState } from "react";
import { View } from "react-native";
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
import type { AcceptParams } from "@/kit/header/AcceptButton";
import { LoadFailure } from "@/kit/lists/LoadFailure";
import { useLoad } from "@/kit/lists/useLoad";
import { useAcceptance } from "@/kit/record/useAcceptance";
import { ActivityIndicatorCustom } from "@/kit/uiKitIndex";
import { colors } from "@/theme/palettes";
import { PickedCollections } from "./PickedCollections";
import { TreeRow } from "./TreeRow";

declare module "@/core/navigation" {
  interface Routes {
    CollectionsPick: AcceptParams & {
      collectionsIds: Collection["id"][];
      saveCollections: (ids: Collection["id"][]) => unknown;
      accessProductEdit?: boolean;
    };
  }
}

/** The categories of a product: those it is in, and the whole tree to choose from. */
export function CollectionsPickScreen({ navigation, route }: ScreenProps<"CollectionsPick">) {
  const dispatch = useAppDispatch();
  const { collectionsIds = [], saveCollections, accessProductEdit = false } = route.params;
  const [ids, setIds] = useState(collectionsIds);
  const [loadingIds, setLoadingIds] = useState<Collection["id"][]>([]);
  const collections = useTypeSelector((state) => state.collections);
  const root = useTypeSelector(rootCollectionSelector);
  const missing = useLoad(() => async (dispatch, getState) => {
    const known = getState().collections;
    const loads = collectionsIds.filter((id) => !known.records[id]).map((id) => dispatch(getCollection(id)));
    if (!rootCollectionSelector(getState())) loads.push(dispatch(getCollections({ parent_id: null })) as never);
    await Promise.all(loads);
  });
  useAcceptance(navigation, {
    accept: () => saveCollections?.(ids),
    hasChanges: [...ids].sort().join() !== [...collectionsIds].sort().join(),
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

  const toggle = ({ id }: Collection) =>
    setIds((now) => (now.includes(id) ? now.filter((other) => other !== id) : [...now, id]));

  return (
    <View style={{ flex: 1, backgroundColor: colors.screenBackground }}>
      <ActivityIndicatorCustom fetching={missing.refreshing} />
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
    </View>
  );
}
