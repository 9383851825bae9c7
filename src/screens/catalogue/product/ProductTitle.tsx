/*
 * Renders the header of a product's card with its menu: copy, open on the site, share and delete.
 * The product comes from the store or, until it is there, from the route's params, and the user's
 * rights decide which entries are hidden. Copying runs from the sheet to `copy`, deleting from a
 * confirmation to `remove`. Both wait for the server first and then hand the change of screen to
 * `whenInSight`.
 */
import { useRef } from "react";
import { StyleSheet } from "react-native";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import type { HeaderProps, Routes } from "@/core/navigation";
import { whenInSight } from "@/core/navigation/whenInSight";
import { selectCurrentAccount } from "@/core/session/accounts";
import { createRightSelector } from "@/core/session/rights";
import { shareLink } from "@/core/shareLink";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { deleteProduct, makeCopy, productRecord } from "@/data/catalogue/products";
import { CardHeader } from "@/kit/header/CardHeader";
import { EditButton } from "@/kit/header/EditButton";
import type { MenuOption } from "@/kit/sheets/MenuActionSheet";
import type { SheetHandle } from "@/kit/sheets/withAnimation";
import { Toast } from "@/kit/uiKitIndex";
import { alert } from "@/platform/alert";
import { openUrl } from "@/platform/links";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { CopyProductModal, type ProductCopy } from "./CopyProductModal";
import { cardRouteOf } from "./cardRouteOf";

const { buttons } = strings;

/** The header of a product's card. It has no menu and no edit button while a variant is being chosen for an order. */
export function ProductTitle({ navigation, route }: HeaderProps<Routes["Product"]>) {
  const dispatch = useAppDispatch();
  const { title = "", cachedProduct, choiseMode = false, forgetTyping } = route.params;
  // The param may be a string, while the store and the actions are given a number.
  const id = Number(route.params.id);
  const product = useTypeSelector((state) => productRecord.select(state, id)) ?? cachedProduct;
  const account = useTypeSelector(selectCurrentAccount);
  const mayEdit = useTypeSelector(createRightSelector("products_info_editing"));
  const mayDelete = useTypeSelector(createRightSelector("products_destroying"));
  // Runs the deletion and gives the header its busy state. Copying doesn't use it, since its sheet
  // stays open meanwhile.
  const [isBusy, runOnce] = useRunOnce();
  const copySheet = useRef<SheetHandle<{ title: string }>>(null);

  // Falsy without an account or a permalink. The menu then hides both entries that need the
  // address.
  const shareUrl =
    account &&
    product?.permalink &&
    `${account.shop_host_protocol}://${account.shop_host}/product/${product.permalink}`;

  // The sheet awaits this promise. The params carry the new product as `cachedProduct`, so its
  // card has something to show before it loads. `replace` puts that card in place of the
  // original's, and going back leads to where the original was opened from.
  const copy = async (values: ProductCopy) => {
    const made = await dispatch(makeCopy({ ...values, product_id: id }));
    const params = { id: made.id, title: made.title, cachedProduct: made };
    whenInSight(navigation, () => navigation.replace(cardRouteOf(made, route.name), params));
  };

  // If the deletion rejects, the steps below are skipped and the card stays open. Otherwise the
  // typed changes are dropped before going back, because the product they belong to is gone.
  const remove = async () => {
    await dispatch(deleteProduct(id));
    whenInSight(navigation, () => {
      forgetTyping?.();
      navigation.goBack();
    });
    Toast.showNormal(strings.texts.successDone);
  };
  const askToDelete = () =>
    alert(strings.deleteProduct, strings.areYouSure, [
      { text: buttons.cancel, style: "cancel" },
      { text: buttons.delete, style: "destructive", onPress: () => runOnce(remove) },
    ]);

  const menu: MenuOption[] = [
    {
      text: buttons.copy,
      icon: "copy",
      // The title is read at the moment of the press. The one from the route serves while no
      // product is known.
      callback: () => copySheet.current?.show({ title: product?.title ?? title }),
      isHidden: !mayEdit,
    },
    {
      text: buttons.openOnSite,
      icon: "external-link",
      callback: () => shareUrl && openUrl(shareUrl),
      isHidden: !shareUrl,
    },
    {
      text: buttons.share,
      icon: "upload",
      callback: () => shareUrl && shareLink(shareUrl, product.title),
      isHidden: !shareUrl,
    },
    { text: buttons.delete, icon: "delete", color: colors.danger, callback: askToDelete, isHidden: !mayDelete },
  ];

  // `||` and not `??`, so that an empty title also falls through: first to the route's title, then
  // to the general word for a product.
  return (
    <CardHeader title={product?.title || title || strings.product} menu={choiseMode ? undefined : menu} isBusy={isBusy}>
      {mayEdit && !choiseMode && <EditButton navigation={navigation} route={route} containerStyle={styles.edit} />}
      <CopyProductModal ref={copySheet} onSubmit={copy} />
    </CardHeader>
  );
}

const styles = StyleSheet.create({ edit: { marginRight: 16 } });
