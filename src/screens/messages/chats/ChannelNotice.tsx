/*
 * Shows one notification row with a link to the settings of the chat's channel, worded for an
 * archived or a failed channel.
 */
import { View } from "react-native";
import { NotificationRow } from "@/kit/sharedComponentsIndex";
import { strings } from "@/texts/strings";
import { channelName } from "./chatTexts";

/** Explains why a chat has no input: its channel has failed or was archived. */
export function ChannelNotice({ handle, isArchived }: { handle: string; isArchived: boolean }) {
  const { integrationDisabled, integrationFailure } = strings.notifications.dialogs;
  // Both strings are functions of the channel's name. An archived channel gives a warning, a
  // failed one an error.
  const title = (isArchived ? integrationDisabled : integrationFailure)(channelName(handle));
  const actions = [
    { title: strings.buttons.tune, iosVisible: true, mobile_path: `/admin2/chats_accounts/${handle}/edit` },
  ];
  return (
    <View style={{ paddingHorizontal: 12 }}>
      <NotificationRow item={{ type: isArchived ? "warning" : "error", title, actions }} />
    </View>
  );
}
