import type { ComponentProps, ReactElement } from "react";
import { View } from "react-native";
import type { Collection } from "@/data/catalogue/collection";
import type { Product } from "@/data/catalogue/product";
import type { DraggableRow, DraggableSection } from "@/kit/lists/DraggableSectionList";
import { type EmptyTexts, MoreRows, NoRows, OldRows } from "@/kit/lists/PagedList";
import { useFreshRows } from "@/kit/lists/useFreshRows";
import type { PagedRows } from "@/kit/lists/usePagedList";
import { DraggableSectionList } from "@/kit/sharedComponentsIndex";

type Scrolling = Pick<
  ComponentProps<typeof DraggableSectionList>,
  "onScroll" | "onScrollEndDrag" | "onMomentumScrollEnd"
>;

interface Props extends Scrolling {
  collections: PagedRows<Collection>;
  products: PagedRows<Product>;
  renderCollection: (collection: Collection) => ReactElement;
  renderProduct: (row: DraggableRow<Product>) => ReactElement;
  /** Gets the products' new order after a drag. Left out if they can't be sorted by dragging. */
  order?: (ids: Product["id"][]) => void;
  refresh: () => void;
  /** Shows the spinner for something else than a load, such as a deletion. */
  isBusy: boolean;
  empty: EmptyTexts;
  top: number;
  bottom: number;
}

/** The subcategories of a category and, once these are loaded, its products. */
export function LevelList({
  collections,
  products,
  renderCollection,
  renderProduct,
  order,
  refresh,
  isBusy,
  empty,
  bottom,
  onScroll,
  ...place
}: Props) {
  const noteOffset = useFreshRows(() => {
    collections.refreshQuietly();
    products.refreshQuietly();
  });
  const isOpening = collections.refreshing && !collections.rows.length;
  const sections: DraggableSection<Collection | Product>[] = [];
  if (collections.rows.length) {
    const section: DraggableSection<Collection> = {
      key: "collections",
      data: collections.rows,
      renderItem: ({ item }) => renderCollection(item),
    };
    sections.push(section as DraggableSection<Collection | Product>);
  }
  if (products.rows.length && !isOpening) {
    const section: DraggableSection<Product> = {
      key: "products",
      data: products.rows,
      renderItem: renderProduct,
      onDragEnd:
        order &&
        (({ data, from, to }) => {
          if (from !== to) order(data.map(({ id }) => id));
        }),
    };
    sections.push(section as DraggableSection<Collection | Product>);
  }

  const hasRows = sections.length > 0;
  const all = {
    rows: hasRows ? [...collections.rows, ...products.rows] : [],
    refreshing: collections.refreshing || products.refreshing,
    failure: products.failure ?? collections.failure,
    loadingMore: collections.loadingMore || products.loadingMore,
    moreFailure: collections.moreFailure ?? products.moreFailure,
    refresh,
    refreshQuietly: refresh,
    loadMore: () => {
      collections.loadMore();
      products.loadMore();
    },
  };

  return (
    <DraggableSectionList
      sections={sections}
      keyExtractor={({ id }) => String(id)}
      refreshing={all.refreshing || isBusy}
      onRefresh={refresh}
      hasRefreshButton
      onEndReached={all.loadMore}
      onScroll={(event) => {
        noteOffset(event.nativeEvent.contentOffset.y);
        onScroll?.(event);
      }}
      ListHeaderComponent={<OldRows list={all} />}
      ListEmptyComponent={<NoRows list={all} empty={empty} />}
      ListFooterComponent={
        <View style={{ paddingBottom: bottom }}>
          <MoreRows list={all} />
        </View>
      }
      {...place}
    />
  );
}
