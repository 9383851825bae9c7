import { useRunOnce } from "@/core/hooks/useRunOnce";
import type { ScreenProps } from "@/core/navigation";
import { noteOutdated } from "@/core/requests/outdated";
import { createRightSelector } from "@/core/session/rights";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import type { Collection } from "@/data/catalogue/collection";
import { deleteCollection, rootCollectionSelector } from "@/data/catalogue/collections";
import type { MenuOption } from "@/kit/sheets/MenuActionSheet";
import { Toast } from "@/kit/uiKitIndex";
import { alert } from "@/platform/alert";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

const { buttons } = strings;

/** Returns a function that creates a category's menu, and whether a category is being deleted. */
export function useCollectionMenu({ navigation, route }: ScreenProps<"ProductsInOrder">) {
  const dispatch = useAppDispatch();
  const rootId = useTypeSelector(rootCollectionSelector)?.id;
  const mayEdit = useTypeSelector(createRightSelector("products_collections_editing"));
  const [isDeleting, runOnce] = useRunOnce();

  const remove = (id: Collection["id"]) => {
    const end = () => {
      if (id === route.params.collectionId) navigation.goBack();
      runOnce(async () => {
        await dispatch(deleteCollection(id));
        Toast.showNormal(strings.texts.successDone);
        // The categories above it show its products, too.
        noteOutdated();
      }, id);
    };
    if (id === rootId) Toast.showError(strings.errors.cantDeleteRootCollection);
    else {
      alert(strings.deleteCategory, strings.areYouSure, [
        { text: buttons.cancel, style: "cancel" },
        { text: buttons.delete, style: "destructive", onPress: end },
      ]);
    }
  };

  const menuOf = (collection?: Collection): MenuOption[] =>
    collection && mayEdit
      ? [
          {
            text: buttons.tune,
            icon: "settings",
            callback: () => navigation.navigate("Collection", { title: collection.title, collection }),
            // The orders tab has no route for the category's settings.
            isHidden: route.name === "ProductsInOrder",
          },
          { text: buttons.delete, icon: "delete", color: colors.danger, callback: () => remove(collection.id) },
        ]
      : [];
  return [menuOf, isDeleting] as const;
}
