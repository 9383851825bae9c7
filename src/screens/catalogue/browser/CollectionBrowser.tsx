import { useEffect, useRef } from "react";
import { usePrevious } from "@/core/hooks/usePrevious";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { useVisibleActionButtonByScrolling } from "@/core/hooks/useVisibleActionButtonByScrolling";
import type { ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { createRightSelector } from "@/core/session/rights";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import type { Collection } from "@/data/catalogue/collection";
import { MANUAL_SORT } from "@/data/catalogue/collectionSorts";
import { collectionsBelow } from "@/data/catalogue/collections";
import type { Product } from "@/data/catalogue/product";
import { orderProducts, productsIn, updateProduct } from "@/data/catalogue/products";
import { FiltersNames, resetFilter } from "@/data/filters/filters";
import { hasFilters } from "@/data/lists/hasFilters";
import { MenuActionSheet } from "@/kit/actionSheetsIndex";
import type { DraggableRow } from "@/kit/lists/DraggableSectionList";
import { SearchableList } from "@/kit/lists/SearchableList";
import { usePagedList } from "@/kit/lists/usePagedList";
import { useSearchableList } from "@/kit/lists/useSearchableList";
import { ActionButton, ActionButtonItem, FiltersRow } from "@/kit/sharedComponentsIndex";
import type { MenuActionSheetHandle } from "@/kit/sheets/MenuActionSheet";
import { TarveloIcon, Toast } from "@/kit/uiKitIndex";
import { strings } from "@/texts/strings";
import { colors, redesignColors } from "@/theme/palettes";
import productsPicture from "../../../../assets/empty-list/products.png";
import { cardRouteOf } from "../product/cardRouteOf";
import { BrowsedProduct } from "./BrowsedProduct";
import { CollectionRow } from "./CollectionRow";
import { LevelList } from "./LevelList";
import { useCollectionMenu } from "./useCollectionMenu";

type Props = ScreenProps<"ProductsInOrder"> & { collection: Collection };

export function CollectionBrowser({ navigation, route, collection }: Props) {
  const dispatch = useAppDispatch();
  const { choiseMode, supplementaryMode, choiceCallback, keyToReturn, hideSettingsButton, collectionId } = route.params;
  const isPicker = !!choiseMode || !!supplementaryMode;
  const isInOrder = route.name === "ProductsInOrder";

  const source = productsIn(collection.id);
  const products = useSearchableList(source);
  const children = useAllPages(usePagedList(collectionsBelow(collection.id)));
  const isFiltered = hasFilters(useTypeSelector(source.filter));
  const mayCreate = useTypeSelector(createRightSelector("products_info_editing"));
  const mayEditCollections = useTypeSelector(createRightSelector("products_collections_editing"));
  const canOrder = mayEditCollections && !isPicker && !isFiltered && collection.sort_type === MANUAL_SORT;

  const [isButtonVisible, onScroll] = useVisibleActionButtonByScrolling();
  const menu = useRef<MenuActionSheetHandle>(null);
  const [menuOf, isDeleting] = useCollectionMenu({ navigation, route });
  useHeaderParams(navigation, { searchMode: products.searchMode });

  const refresh = () => {
    children.refresh();
    products.browsed.refresh();
  };
  const formerSort = usePrevious(collection.sort_type);
  useEffect(() => {
    if (formerSort !== undefined && formerSort !== collection.sort_type) products.browsed.refresh();
  }, [collection.sort_type]);

  const picker = { choiseMode, supplementaryMode, choiceCallback, keyToReturn, hideSettingsButton };
  const openCollection = useStableCallback(({ id, title }: Collection) =>
    navigation.push(isInOrder ? "ProductsInOrder" : "Products", { ...picker, collectionId: id, title }),
  );
  const openProduct = useStableCallback((product: Product) => {
    const { id, title, variants } = product;
    const [variant] = variants;
    if (variant && (supplementaryMode || (choiseMode && variants.length === 1))) {
      choiceCallback?.(variant, 1, keyToReturn ?? "", product);
    } else {
      navigation.navigate(cardRouteOf(product, route.name), { ...picker, id, title });
    }
  });

  const showCollectionMenu = useStableCallback((pressed: Collection) => {
    const options = menuOf(pressed);
    if (options.length) menu.current?.show({ options });
  });
  const showProductMenu = useStableCallback(({ id, title, is_hidden }: Product) => {
    const toggle = async () => {
      await dispatch(updateProduct({ id, data: { is_hidden: !is_hidden } }));
      const state = is_hidden ? strings.productExposed : strings.productHidden;
      Toast.showNormal(`${title} ${state.toLowerCase()}`);
    };
    const text = `${strings.hideAction}/${strings.showAction}`;
    if (mayCreate) menu.current?.show({ options: [{ text, icon: "eye", callback: toggle, withLoading: true }] });
  });

  const order = (ids: Product["id"][]) =>
    dispatch(orderProducts({ collection_id: collection.id, product_ids: ids })).then(
      () => Toast.showNormal(strings.successResponse),
      products.browsed.refresh,
    );

  // Not inside `renderBrowsed`, where the compiler couldn't memoise them: all rows would render again on scrolling.
  const renderCollection = (item: Collection) => (
    <CollectionRow collection={item} onPress={openCollection} onLongPress={showCollectionMenu} />
  );
  const renderProduct = (row: DraggableRow<Product>) => (
    <BrowsedProduct
      product={row.item}
      onPress={openProduct}
      onLongPress={showProductMenu}
      dragged={canOrder ? row : undefined}
    />
  );

  return (
    <SearchableList
      list={products}
      onScroll={onScroll}
      renderItem={(product) => <BrowsedProduct product={product} onPress={openProduct} onLongPress={showProductMenu} />}
      renderBrowsed={(place) => (
        <LevelList
          {...place}
          products={products.browsed}
          collections={children}
          isBusy={isDeleting}
          refresh={refresh}
          renderCollection={renderCollection}
          renderProduct={renderProduct}
          order={canOrder ? order : undefined}
          empty={{
            image: productsPicture,
            text: strings.emptyProductsPlaceholderMain,
            secondaryText: strings.emptyProductsPlaceholderDesc,
            noAccess: products.noAccess || children.noAccess,
            hasFilters: isFiltered,
            removeFilters: () => dispatch(resetFilter(FiltersNames.Products)),
          }}
        />
      )}
      filtersRow={
        <FiltersRow
          filtersClick={() => navigation.navigate("ProductFilters")}
          hasFilters={isFiltered}
          rightTitle={strings.refresh}
          rightClick={refresh}
        />
      }
    >
      {isButtonVisible && mayCreate && !isPicker && !products.noAccess && !products.searchMode && (
        <ActionButton label={strings.buttons.add}>
          <ActionButtonItem
            title={strings.category}
            buttonColor={redesignColors.warning}
            size={44}
            onPress={() =>
              navigation.navigate("Collection", {
                title: strings.newCollection,
                collection: { parent_id: collection.id },
              })
            }
          >
            <TarveloIcon name="folder" size={20} color={colors.white} />
          </ActionButtonItem>
          <ActionButtonItem
            title={strings.product}
            buttonColor={redesignColors.info}
            size={44}
            onPress={() =>
              navigation.navigate("CreateProduct", {
                collection: { parent_id: collectionId ?? null, title: collection.title },
              })
            }
          >
            <TarveloIcon name="product" size={20} color={colors.white} />
          </ActionButtonItem>
        </ActionButton>
      )}
      <MenuActionSheet ref={menu} contentContainerStyle={{ paddingHorizontal: 0 }} />
    </SearchableList>
  );
}

/** Loads all pages of a list, one after another. After a failure the user has to press "Repeat". */
function useAllPages<List extends ReturnType<typeof usePagedList<Collection, unknown>>>(list: List): List {
  useEffect(() => {
    if (!list.failure && !list.moreFailure) list.loadMore();
  });
  return list;
}
