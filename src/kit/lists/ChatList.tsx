import { FlashList, type FlashListRef } from "@shopify/flash-list";
import { type ReactElement, type Ref, useEffect, useImperativeHandle, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { afterFirstPicture } from "@/platform/firstPicture";
import { isMotionReduced } from "@/platform/reducedMotion";
import { FailsAlone } from "../overlays/FailsAlone";
import { OlderMessages } from "./OlderMessages";
import type { RefreshControlProps } from "./RefreshControl";
import { ToNewestButton } from "./ToNewestButton";

interface WithId {
  id: string | number;
}

export interface ChatListHandle {
  /** Scrolls a message to the middle, or the oldest one if it isn't loaded. */
  jumpTo: (id: WithId["id"]) => void;
  toNewest: () => void;
}

interface ChatListProps<Message> {
  ref?: Ref<ChatListHandle>;
  /** The oldest first. */
  messages: readonly Message[];
  renderItem: (message: Message) => ReactElement;
  /** Called whenever the oldest message comes into view, until all are loaded. It may be called repeatedly. */
  loadOlder?: () => void;
  /** The state of the load of older messages. */
  older?: "loading" | "failed";
  /** Below the newest message. */
  footer?: ReactElement | null;
  refreshControl?: ReactElement<RefreshControlProps>;
}

/** Messages with the newest at the bottom. The visible ones stay in place while others are added above and below. */
export function ChatList<Message extends WithId>({
  ref,
  messages: all,
  renderItem,
  loadOlder,
  older,
  footer,
  refreshControl,
}: ChatListProps<Message>) {
  const list = useRef<FlashListRef<Message>>(null);
  const messages = useNewestFirst(all);
  const [isAway, setAway] = useState(false);
  // The list renders the newest message first and the others a moment later: hidden until all are there.
  const [isDrawn, setDrawn] = useState(false);
  const isAtEnd = useRef(true);
  const footerHeight = useRef(0);

  const keepEnd = (height: number) => {
    if (isAtEnd.current && height !== footerHeight.current) list.current?.scrollToEnd();
    footerHeight.current = height;
  };
  const toNewest = () => list.current?.scrollToEnd({ animated: !isMotionReduced() });
  useImperativeHandle(ref, () => ({
    toNewest,
    jumpTo: (wanted) => {
      const index = Math.max(
        messages.findIndex(({ id }) => id === wanted),
        0,
      );
      list.current?.scrollToIndex({ index, animated: !isMotionReduced(), viewPosition: 0.5 });
    },
  }));

  return (
    <View
      // When the keyboard or a growing input makes the list lower, the newest message stays visible.
      onLayout={() => {
        if (isAtEnd.current) list.current?.scrollToEnd();
      }}
      style={[styles.fill, messages.length > 0 && !isDrawn && styles.unseen]}
    >
      <FlashList
        ref={list}
        data={messages}
        renderItem={({ item }) => <FailsAlone subject={item}>{renderItem(item)}</FailsAlone>}
        onLoad={() => setDrawn(true)}
        keyExtractor={({ id }) => String(id)}
        maintainVisibleContentPosition={{ startRenderingFromBottom: true, autoscrollToBottomThreshold: 0.2 }}
        refreshControl={refreshControl}
        // Renders further ahead: rows that are measured only after older ones were added shift the visible ones.
        drawDistance={1000}
        onStartReached={loadOlder}
        onStartReachedThreshold={0.5}
        onContentSizeChange={(_width, height) => {
          const isFull = height > (list.current?.getWindowSize().height ?? 0);
          if (!isFull) loadOlder?.();
        }}
        ListHeaderComponent={<OlderMessages state={older} repeat={loadOlder} />}
        ListFooterComponent={
          footer && <View onLayout={({ nativeEvent }) => keepEnd(nativeEvent.layout.height)}>{footer}</View>
        }
        onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
          const rest = contentSize.height - layoutMeasurement.height - contentOffset.y;
          isAtEnd.current = rest < 20;
          setAway(rest > FAR);
        }}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="interactive"
      />
      {isAway && <ToNewestButton onPress={toNewest} />}
    </View>
  );
}

/** Only the newest 20 messages at first: laying out thousands of others would delay them. */
function useNewestFirst<Message>(messages: readonly Message[]) {
  const [isOpened, setOpened] = useState(false);
  useEffect(() => afterFirstPicture(() => setOpened(true), 300), []);
  return isOpened ? messages : messages.slice(-20);
}

const FAR = 1500;

const styles = StyleSheet.create({
  fill: { flex: 1 },
  unseen: { opacity: 0 },
});
