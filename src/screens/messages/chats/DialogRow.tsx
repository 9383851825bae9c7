/*
 * Draws one chat of the list as a touchable row: a check mark, a picture, the name with the latest
 * message, and the time and order number. The parent owns the selection and passes it in, and one
 * animated value fades the check mark in while the picture and text slide aside for it. A screen
 * reader gets a single label made of the same facts instead of the separate texts.
 */
import { Animated, StyleSheet, View } from "react-native";
import { useNow } from "@/core/hooks/useNow";
import { useTypeSelector } from "@/core/state";
import type { Chat, Message } from "@/data/messages/chat";
import { chatClientsSelectors } from "@/data/messages/chats";
import { AvatarBadge } from "@/kit/basics/AvatarBadge";
import { ChannelLogo } from "@/kit/basics/ChannelLogo";
import { useRoomBeside } from "@/kit/basics/useRoomBeside";
import { readablePhone } from "@/kit/fields/inputMasks";
import { Tag } from "@/kit/sharedComponentsIndex";
import { CustomText, NativeTouchable, TarveloIcon } from "@/kit/uiKitIndex";
import { formatToDateTime } from "@/texts/format";
import { spokenName } from "@/texts/spokenName";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { channelName, getClientName, takeClient } from "./chatTexts";

interface DialogRowProps {
  item: Chat;
  onPress: (chat: Chat) => void;
  /** Starts the selection of chats with this one. */
  onLongPress: (chat: Chat) => void;
  /**
   * While true the row acts as a checkbox and a long press does nothing.
   */
  selectMode: boolean;
  isSelected: boolean;
  /** Animates from 0 to 1 when the selection starts. */
  animatedValue: Animated.Value;
}

/** A chat in the list, with its latest message. */
export function DialogRow({ item, onPress, onLongPress, selectMode, isSelected, animatedValue }: DialogRowProps) {
  const clients = useTypeSelector(chatClientsSelectors.selectEntities);
  // May be missing. Without a client and an avatar the channel's logo fills the place of the
  // picture, at 60 instead of 24.
  const client = takeClient(item, clients);
  const name = readablePhone(getClientName(item, clients));
  // The newest message has to come first in the chat. A chat without messages gives undefined
  // here, so the time and the message line are left out.
  const [message] = item.messages;
  const time = useNow(() => message && formatToDateTime(message.created_at));
  // Decides where the facts go: in the right column if there is room, otherwise under the message,
  // where they can wrap.
  const hasRoom = useRoomBeside();
  // At 0.5 the shift is 20 points. A transform moves only the drawing and not the layout, which is
  // why the text also gets a right margin of the same size during selection; without it, it would
  // slide over the facts.
  const shift = { transform: [{ translateX: Animated.multiply(animatedValue, SHIFT) }] };
  // Built once because it is placed in one of two spots. The double negation matters: an order
  // number of 0 or an empty string would otherwise be rendered as bare text outside a text
  // component, which React Native rejects.
  const facts = (
    <>
      {!!time && (
        <CustomText type="caption1" color="secondaryText">
          {time}
        </CustomText>
      )}
      {!!item.last_order_number && (
        <CustomText type="caption1" color="secondaryText">{`№ ${item.last_order_number}`}</CustomText>
      )}
    </>
  );

  // The check mark stays mounted at opacity 0 and is positioned absolutely, so it takes no room
  // from the row and can fade both ways. The unread state is part of the label because the dot has
  // none of its own.
  return (
    <NativeTouchable
      onPress={() => onPress(item)}
      onLongPress={selectMode ? undefined : () => onLongPress(item)}
      delayLongPress={400}
      accessibilityRole={selectMode ? "checkbox" : "button"}
      accessibilityState={selectMode ? { checked: isSelected } : undefined}
      accessibilityLabel={spokenName(
        name,
        !item.readed && strings.dialogFilters.unread,
        !!message?.attachments?.length && strings.attachment,
        message?.message_body,
        time,
        channelName(item.handle),
        client?.client_tag?.text,
        !!item.last_order_number && `№ ${item.last_order_number}`,
      )}
      style={[styles.row, isSelected && styles.selected]}
    >
      <Animated.View style={[styles.check, { opacity: animatedValue }]}>
        {isSelected ? <TarveloIcon name="check-fill" size={26} color={colors.primary} /> : <View style={styles.ring} />}
      </Animated.View>
      <Animated.View style={shift}>
        {item.avatar || client ? (
          <>
            <AvatarBadge
              name={name}
              src={item.avatar}
              size={60}
              color={colors.blue_2}
              textColor={colors.primary}
              fontDecrease={2.9}
            />
            <View style={styles.channel}>
              <ChannelLogo handle={item.handle} size={24} />
            </View>
          </>
        ) : (
          <ChannelLogo handle={item.handle} size={60} />
        )}
      </Animated.View>
      <Animated.View style={[styles.content, shift, selectMode && styles.shifted]}>
        <CustomText type="body-medium" numberOfLines={2}>
          {name}
        </CustomText>
        {message && <LastMessage message={message} lines={client?.client_tag ? 1 : 2} />}
        {client?.client_tag && <Tag {...client.client_tag} attached />}
        {!hasRoom && <View style={styles.factsBelow}>{facts}</View>}
      </Animated.View>
      <View style={styles.facts}>
        {hasRoom && facts}
        {!item.readed && <View style={styles.dot} />}
      </View>
    </NativeTouchable>
  );
}

/**
 * Returns nothing for a message with neither text nor attachment, so no empty line is left. With
 * both, the text follows the attachment word after a comma, as in "Attachment, Hello". The caller
 * allows one line if a tag is shown below and two if not.
 */
function LastMessage({ message: { attachments, message_body }, lines }: { message: Message; lines: number }) {
  const hasAttachment = !!attachments?.length;
  if (!hasAttachment && !message_body) return null;
  return (
    <CustomText type="caption1" color="secondaryText" numberOfLines={lines}>
      {hasAttachment && (
        <CustomText type="caption1" color="primary">
          {strings.attachment}
        </CustomText>
      )}
      {hasAttachment && message_body ? `, ${message_body}` : message_body}
    </CustomText>
  );
}

/**
 * The check mark starts at 16 and is 26 wide, so it ends at 42. The picture moves from 16 to 56,
 * which leaves 14 between them.
 */
const SHIFT = 40;

/**
 * The channel logo of 24 with a border of 1 on each side is 26 wide, hence the radius of 13.
 * Placed at 38 it ends at 64, slightly past the picture of 60. The automatic top margin pushes the
 * unread dot to the bottom of its column.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    gap: 12,
    minHeight: 80,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: colors.border,
    backgroundColor: colors.screenBackground,
  },
  selected: { backgroundColor: colors.blue_3 },
  check: { position: "absolute", left: 16, top: 0, bottom: 0, justifyContent: "center" },
  ring: { width: 26, height: 26, borderWidth: 1, borderRadius: 13, borderColor: colors.chevron },
  channel: {
    position: "absolute",
    left: 38,
    top: 38,
    borderWidth: 1,
    borderRadius: 13,
    borderColor: colors.white,
    backgroundColor: colors.white,
  },
  content: { flex: 1, gap: 4 },
  shifted: { marginRight: SHIFT },
  facts: { alignItems: "flex-end", gap: 4 },
  factsBelow: { flexDirection: "row", flexWrap: "wrap", columnGap: 12 },
  dot: { width: 8, height: 8, marginTop: "auto", borderRadius: 4, backgroundColor: colors.red },
});
