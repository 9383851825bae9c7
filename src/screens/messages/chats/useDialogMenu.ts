import { type HeaderProps, type Routes, visit } from "@/core/navigation";
import { whenInSight } from "@/core/navigation/whenInSight";
import { createRightSelector } from "@/core/session/rights";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import type { Client } from "@/data/clients/client";
import type { Chat } from "@/data/messages/chat";
import { hasFullChatRights } from "@/data/messages/chatRights";
import { attachClientToChat, chatClientsSelectors, deleteChat, getChatsByOrder } from "@/data/messages/chats";
import { getClientOrders } from "@/data/orders/orders";
import { useLoad } from "@/kit/lists/useLoad";
import type { MenuOption } from "@/kit/sheets/MenuActionSheet";
import { Toast } from "@/kit/uiKitIndex";
import { alert } from "@/platform/alert";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";

/** The menu of a chat: the customer's other chats, last order and card. Undefined if it would be empty. */
export function useDialogMenu(
  { navigation, route }: HeaderProps<Routes["Dialog"]>,
  chat?: Chat,
): MenuOption[] | undefined {
  const dispatch = useAppDispatch();
  const { client_ids, last_order_id, user_info } = chat ?? {};
  const clients = useTypeSelector(chatClientsSelectors.selectEntities);
  const mayDelete = useTypeSelector(hasFullChatRights);
  const mayRead = useTypeSelector(createRightSelector("clients_reading"));
  const mayCreate = useTypeSelector(createRightSelector("clients_editing"));

  const { answer = [] } = useLoad(() => getChatsByOrder(last_order_id ?? 0), last_order_id ?? null);
  const others = answer.filter(({ id }) => id !== chat?.id);

  const unlinked = useTypeSelector(({ messages }) =>
    chat && !client_ids?.length ? messages.unlinked[chat.id] : undefined,
  );
  const clientId = client_ids?.find((id) => clients[id]) ?? client_ids?.[0] ?? unlinked?.client_id;
  if (!chat || !(last_order_id || others.length || clientId || mayDelete)) return undefined;

  const openOrder = () => {
    if (!last_order_id) return;
    // The order's screen can be swiped to the client's other orders.
    if (clientId) dispatch(getClientOrders(clientId)).catch(() => undefined);
    const params = { id: last_order_id, number: chat.last_order_number ?? undefined, fromChat: true };
    visit("OrdersStack", { screen: "Order", params });
  };
  const openClient = () => {
    if (unlinked) dispatch(attachClientToChat(unlinked)).catch(() => undefined);
    if (clientId) {
      navigation.navigate("ClientPreview", { clientId, fromChat: true });
      return;
    }
    navigation.navigate("CreateClient", {
      clientAttributes: {
        phone: String(user_info?.phone ?? ""),
        contact_name: [user_info?.first_name, user_info?.last_name].filter(Boolean).join(" "),
        type: "Client::Individual",
      },
      onResult: attach,
      fromChat: true,
    });
  };
  const attach = ({ id, name, surname, middlename, contact_name }: Client) => {
    const fullName = [name, surname, middlename].filter(Boolean).join(" ") || contact_name || "";
    dispatch(attachClientToChat({ chat_id: chat.id, client_id: id, name: fullName })).catch(() => undefined);
  };
  const remove = async () => {
    try {
      await dispatch(deleteChat(chat.id));
      whenInSight(navigation, navigation.goBack);
      Toast.showSuccess(strings.texts.successDone);
    } catch {
      Toast.showError(strings.texts.failedDone);
    }
  };
  const askToDelete = () =>
    alert(strings.deleteDialog, strings.canNotUndone, [
      { text: strings.buttons.cancel, style: "cancel" },
      { text: strings.buttons.delete, style: "destructive", onPress: remove },
    ]);

  return [
    ...others.map(({ id, handle }) => ({
      text: strings.goToDialog,
      channel: handle,
      callback: () => navigation.replace("Dialog", { ...route.params, id }),
    })),
    { text: strings.goToLastOrder, icon: "cat-cart", callback: openOrder, isHidden: !last_order_id },
    {
      text: clientId ? strings.goToClient : strings.createClient,
      icon: "client",
      callback: openClient,
      isHidden: !(clientId ? mayRead : mayCreate),
    },
    { text: strings.buttons.delete, icon: "remove", color: colors.danger, callback: askToDelete, isHidden: !mayDelete },
  ];
}
