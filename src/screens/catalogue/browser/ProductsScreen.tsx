import type { ScreenProps } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import { type RootState, useTypeSelector } from "@/core/state";
import type { Collection } from "@/data/catalogue/collection";
import { collectionRecord, getCollection, getCollections, rootCollectionSelector } from "@/data/catalogue/collections";
import { useLoad } from "@/kit/lists/useLoad";
import { NoRecord } from "@/kit/record/NoRecord";
import type { PickerParams } from "../pickerParams";
import { CollectionBrowser } from "./CollectionBrowser";

interface BrowserParams extends PickerParams {
  /** Left out for the root. */
  collectionId?: Collection["id"];
  /** Shown in the header until the category is loaded. */
  title?: string;
  hideSettingsButton?: boolean;
  /** Set by the screen itself, for its header. */
  searchMode?: boolean;
  /** Set by the screen itself: usage tracking tells categories apart by it. */
  parent_id?: Collection["parent_id"];
}

declare module "@/core/navigation" {
  interface Routes {
    Products: BrowserParams | undefined;
    /** The catalogue inside the orders tab, to choose a product for an order. */
    ProductsInOrder: BrowserParams;
  }
}

/** One level of the catalogue: the subcategories of a category, then its products. */
export function ProductsScreen({ navigation, route }: ScreenProps<"ProductsInOrder">) {
  const { collectionId } = route.params;
  const collection = useTypeSelector((state) => browsedCollection(state, collectionId));
  useHeaderParams(navigation, { parent_id: collection?.parent_id ?? null });

  return collection ? (
    <CollectionBrowser navigation={navigation} route={route} collection={collection} />
  ) : (
    <MissingCollection id={collectionId} />
  );
}

export const browsedCollection = (state: RootState, id?: Collection["id"]) =>
  id === undefined ? rootCollectionSelector(state) : collectionRecord.select(state, id);

function MissingCollection({ id }: { id?: Collection["id"] }) {
  const load = useLoad<unknown>(() => (id === undefined ? getCollections({ parent_id: null }) : getCollection(id)), id);
  // An answer without the category must not look like a load that is still running.
  const failure = load.failure ?? (load.answer === undefined ? undefined : "failed");
  return <NoRecord load={{ ...load, failure }} />;
}
