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
  /** Brings a message to the middle, or the oldest one if it isn't loaded. */
  jumpTo: (id: WithId["id"]) => void;
  toNewest: () => void;
}

interface ChatListProps<Message> {
  ref?: Ref<ChatListHandle>;
  /** The oldest first. */
  messages: readonly Message[];
  renderItem: (message: Message) => ReactElement;
  /** Called when the oldest message comes into sight, however often, until all are there. */
  loadOlder?: () => void;
  /** What has become of the older messages. */
  older?: "loading" | "failed";
  /** Stands below the newest message. */
  footer?: ReactElement | null;
  refreshControl?: ReactElement<RefreshControlProps>;
}

/** Messages with the newest at the bottom. What is in sight keeps its place while others come above and below. */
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
  // The newest message comes first and the others a moment later: they are seen together.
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
      // The keyboard and a growing input take room from the list, not from the newest message.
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
        // Rows that are measured only when older ones have come shift what is being read.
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

/** The newest messages are seen before the list lays out what may be thousands of others above them. */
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
