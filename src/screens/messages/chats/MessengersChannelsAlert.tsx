/*
 * Shows a single error row above the chats for all failed channels together, or nothing. The
 * channels and the closed state come from the store, so closing the row outlasts this component.
 */
import { View } from "react-native";
import { createRightSelector } from "@/core/session/rights";
import { useAppDispatch, useTypeSelector } from "@/core/state";
import { hasFullChatRights } from "@/data/messages/chatRights";
import { setAlertClosed } from "@/data/messages/chats";
import { NotificationRow } from "@/kit/sharedComponentsIndex";
import { strings } from "@/texts/strings";
import { channelName, isChannelInactive } from "./chatTexts";

/** Names the channels that have failed. */
export function MessengersChannelsAlert() {
  const dispatch = useAppDispatch();
  const { channels, alertClosed } = useTypeSelector((state) => state.messages);
  const mayRead = useTypeSelector(createRightSelector("backoffice_dialogs"));
  // Decides only about the link: without this right the row still names the channels but has no
  // action.
  const maySetUp = useTypeSelector(hasFullChatRights);
  const failed = channels.filter(isChannelInactive);
  // Stands after all hooks, since React needs the same hooks on each render.
  if (!mayRead || alertClosed || !failed.length) return null;

  // The names are joined into one title, so two failed channels read as "A, B".
  const texts = strings.notifications.dialogs;
  return (
    <View style={{ paddingHorizontal: 16 }}>
      <NotificationRow
        item={{
          id: 0,
          type: "error",
          title: texts.integrationFailure(failed.map(({ handle }) => channelName(handle)).join(", ")),
          actions: maySetUp
            ? [{ title: texts.linkToSettings, iosVisible: true, mobile_path: "/admin2/chats_accounts" }]
            : [],
        }}
        onClose={() => dispatch(setAlertClosed(true))}
      />
    </View>
  );
}
