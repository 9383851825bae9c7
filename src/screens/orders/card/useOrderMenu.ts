import { useRunOnce } from "@/core/hooks/useRunOnce";
import { type HeaderProps, type Routes, visit } from "@/core/navigation";
import { whenInSight } from "@/core/navigation/whenInSight";
import { buildShareUrl } from "@/core/requests/addresses";
import { selectCurrentAccount } from "@/core/session/accounts";
import { shareLink } from "@/core/shareLink";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { getChatsByOrder } from "@/data/messages/chats";
import { isMarketplaceChannel } from "@/data/orders/marketplaces";
import type { Order } from "@/data/orders/order";
import { getOrderDocuments, sendEmailAboutOrder } from "@/data/orders/orderDocuments";
import { orderRightsSelector } from "@/data/orders/orderRights";
import { deleteOrder, getOrder, restoreOrders } from "@/data/orders/orders";
import { useLoad } from "@/kit/lists/useLoad";
import type { MenuOption } from "@/kit/sheets/MenuActionSheet";
import { Toast } from "@/kit/uiKitIndex";
import { alert } from "@/platform/alert";
import { openUrl } from "@/platform/links";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

const { buttons, texts } = strings;

/** The options of an order's menu, and whether one of them is running. */
export function useOrderMenu({ navigation, route }: HeaderProps<Routes["Order"]>, order?: Order) {
  const dispatch = useAppDispatch();
  const account = useTypeSelector(selectCurrentAccount);
  const rights = useTypeSelector((state) => orderRightsSelector(state, order));
  const [isBusy, runOnce] = useRunOnce();
  const { answer: chats } = useLoad(
    () => getChatsByOrder(order?.id ?? 0),
    order && rights.accessDialogs ? order.id : null,
  );
  const chat = chats?.[0];
  const options: MenuOption[] = [];
  if (!order) return [options, isBusy] as const;

  const { id, number, key, client } = order;
  // Marketplace orders are changed, and their buyers written to, only in the marketplace.
  const isForeign = isMarketplaceChannel(order.external_service);
  const url = account && key && buildShareUrl(key, account.shop_host_protocol, account.shop_host);

  /** Deletes or restores the order and closes its card. */
  const end = (request: () => Promise<unknown>) =>
    runOnce(() =>
      request().then(
        () => {
          route.params.forgetTyping?.();
          whenInSight(navigation, navigation.goBack);
          Toast.showNormal(texts.successDone);
        },
        // A toast has shown the reason. After a lost answer the order is loaded again.
        () => undefined,
      ),
    );
  const remove = () =>
    alert(strings.deleteOrder, strings.areYouSure, [
      { text: buttons.cancel, style: "cancel" },
      {
        text: buttons.delete,
        style: "destructive",
        onPress: () => end(() => dispatch(deleteOrder({ id }))),
      },
    ]);

  const writeMail = () =>
    alert("", texts.sendLeterToClient, [
      { text: buttons.cancel, style: "cancel" },
      {
        text: strings.send,
        onPress: () =>
          dispatch(sendEmailAboutOrder(id)).then(
            () => Toast.showNormal(strings.letterSent),
            () => Toast.showNormal(strings.latterNotSent),
          ),
      },
    ]);

  const print = async (isWanted: () => boolean) => {
    const orderDocuments = await dispatch(getOrderDocuments(id));
    if (!isWanted() || !navigation.isFocused()) return;
    const { main_host: mainHost, main_host_protocol: mainHostProtocol } = account ?? {};
    navigation.navigate("Documents", { orderId: id, orderDocuments, mainHost, mainHostProtocol });
  };

  const copy = async (isWanted: () => boolean) => {
    // The list's version of the order may lack its lines and address.
    const { id: _, ...copied } = await dispatch(getOrder({ id }));
    if (isWanted() && navigation.isFocused()) navigation.navigate("CreateOrder", { order: copied });
  };

  options.push(
    {
      text: buttons.copy,
      icon: "copy",
      callback: copy,
      withLoading: true,
      isHidden: isForeign || !rights.accessInfoEdit,
    },
    {
      text: strings.addTask,
      icon: "bell",
      callback: () => navigation.push("Task", { title: strings.newUserTask, order_id: id }),
      isHidden: !rights.accessInfoEdit,
    },
    { text: strings.toSendLetter, icon: "cat-forms", callback: writeMail, isHidden: isForeign || !client?.email },
    {
      text: strings.goToDialog,
      icon: "cat-comments",
      callback: () => chat && visit("MessagesStack", { screen: "Dialog", params: { id: chat.id, fromOrder: true } }),
      isHidden: isForeign || !chat,
    },
    { text: strings.print, icon: "printer", callback: print, withLoading: true },
    { text: buttons.openOnSite, icon: "external-link", callback: () => url && openUrl(url), isHidden: !url },
    {
      text: buttons.share,
      icon: "upload",
      callback: () => url && shareLink(url, `${strings.order} №${number}`),
      isHidden: !url,
    },
    {
      text: buttons.restore,
      icon: "refresh",
      callback: () => end(() => dispatch(restoreOrders({ ids: [id] }))),
      isHidden: isForeign || !rights.accessRestoreOrder,
    },
    {
      text: buttons.delete,
      icon: "delete",
      color: colors.danger,
      callback: remove,
      isHidden: isForeign || !rights.accessDeleteOrder,
    },
  );
  return [options, isBusy] as const;
}
