/*
 * Draws a chat in a box that scrolls from its end, where scrollTop is 0 and grows negative
 * upwards. The range, in pixels from the end of the messages, decides which rows are drawn;
 * spacers stand in for the rest. After each render a layout effect measures the rows, corrects the
 * scroll position and calls follow, which widens or moves the range if rows are lacking and so may
 * cause another render. Scrolling calls follow too, and noteStart, which asks for older messages.
 */
import {
  type CSSProperties,
  cloneElement,
  type ReactElement,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import { StyleSheet, View } from "react-native";
import { useAfterFirstPicture } from "@/core/hooks/useAfterFirstPicture";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { isMotionReduced } from "@/platform/reducedMotion";
import type { ChatListProps, WithId } from "./ChatList";
import { messagesBetween, roomBelow, USUAL_HEIGHT } from "./messagesInSight";
import { OlderMessages } from "./OlderMessages";
import { ToNewestButton } from "./ToNewestButton";
import { useWhileSeen } from "./useWhileSeen";

/**
 * In the browser a chat scrolls from its end: the newest messages stand where they belong as soon as they are drawn, and
 * what comes above moves nothing. Only the messages in sight and some around them are drawn.
 */
export function ChatList<Message extends WithId>({
  ref,
  messages: current,
  renderItem,
  loadOlder,
  older,
  footer,
  refreshControl,
}: ChatListProps<Message>) {
  const messages = useWhileSeen(current);
  const box = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  const rows = useRef<HTMLDivElement>(null);
  const foot = useRef<HTMLDivElement>(null);
  const [isAway, setAway] = useState(false);

  // Measured heights by id, so they stay valid when older messages shift the indexes. The map is
  // changed in place, which renders nothing by itself.
  const [heights] = useState(() => new Map<WithId["id"], number>());
  const [range, setRange] = useState(() => ({ from: 0, to: innerHeight * 0.8 }));
  const { first, last, below } = messagesBetween(messages, heights, range);
  const buffer = useRef(0);

  const rowOf = (id?: WithId["id"]) => {
    const index = messages.findIndex((message) => message.id === id);
    // Row elements stand in the order of the messages from first up to, but not including, last.
    // An unknown id has the index -1 and gives undefined.
    return index >= first && index < last ? rows.current?.children[index - first] : undefined;
  };

  /** Draws what has come into sight. */
  const follow = useStableCallback(() => {
    if (!box.current?.clientHeight) return;
    const { scrollTop, clientHeight } = box.current;
    // The footer lies below the messages, so its height is subtracted: scrolled to -1000 with a
    // footer of 50, sight begins at 950. New rows are drawn once less than half the buffer is
    // left, and then with the whole buffer, which spares a render on each scroll event.
    const from = -scrollTop - (foot.current?.offsetHeight ?? 0);
    const around = (rest: number) => ({ from: from - rest, to: from + clientHeight + rest });
    const needed = messagesBetween(messages, heights, around(buffer.current / 2));
    if (needed.first < first || needed.last > last) setRange(around(buffer.current));
  });
  useAfterFirstPicture(() => {
    buffer.current = BUFFER;
    follow();
  });

  /** How far from the end the messages stood, and which was the newest. */
  const before = useRef<{ places: Map<WithId["id"], number>; newest?: WithId["id"] }>({ places: new Map() });
  // The message jumpTo is waiting for; the layout effect scrolls to it once it is drawn.
  const wanted = useRef<WithId["id"]>(undefined);
  // Until this time shifts aren't corrected, because setting scrollTop would break off the smooth
  // scroll.
  const movesUntil = useRef(0);

  useLayoutEffect(() => {
    // Out of sight nothing has a size.
    if (!box.current?.clientHeight || !content.current || !rows.current) return;
    const { scrollTop, clientHeight } = box.current;
    const end = content.current.getBoundingClientRect().bottom;
    const places = new Map<WithId["id"], number>();
    let shift = 0;
    [...rows.current.children].forEach((row, index) => {
      const id = messages[first + index]?.id ?? "";
      // Places are distances from the content's end, which scrolling doesn't change. If a message
      // of 64 arrives below, a row at 980 moves to 1044; the shift of 64 turns a scrollTop of
      // -1000 into -1064, and the row stays put on the screen.
      const { bottom, height } = row.getBoundingClientRect();
      const old = before.current.places.get(id);
      heights.set(id, height);
      places.set(id, end - bottom);
      // The lowest one in sight holds all others.
      if (old !== undefined && old + height > -scrollTop) shift = end - bottom - old;
    });
    const newest = messages.at(-1)?.id;
    const hasNews = newest !== before.current.newest;
    before.current = { places, newest };

    const target = rowOf(wanted.current);
    wanted.current = undefined;
    // A jump goes before everything else, then a new message for a reader near the end, and only
    // then the correction. At scrollTop 0 none is needed, since the end itself holds still.
    if (target) box.current.scrollTop += distanceToMiddle(box.current, target);
    else if (hasNews && -scrollTop < clientHeight * NEAR) box.current.scrollTop = 0;
    else if (Math.abs(shift) > 0.5 && scrollTop < 0 && Date.now() > movesUntil.current) box.current.scrollTop -= shift;
    follow();
  });

  /** Asks for older messages each time the oldest one comes near, and again when those that came were few. */
  const wasNearStart = useRef(false);
  const noteStart = useStableCallback(() => {
    if (!box.current) return;
    const { scrollTop, scrollHeight, clientHeight } = box.current;
    // The sum is the distance to the top: 5000 - 800 - 3900 = 300, which is less than half of 800,
    // so near.
    const isNear = scrollHeight - clientHeight + scrollTop < clientHeight / 2;
    if (isNear && !wasNearStart.current) loadOlder?.();
    wasNearStart.current = isNear;
  });
  useEffect(() => {
    // Forgetting the last answer lets noteStart ask again if the start is still near with the new
    // messages.
    wasNearStart.current = false;
    noteStart();
  }, [messages]);

  const toNewest = () => {
    if (!box.current) return;
    // From further away it leaps to two screens before the end and glides only from there, so the
    // rows between needn't be drawn.
    const near = -2 * box.current.clientHeight;
    movesUntil.current = Date.now() + 500;
    if (box.current.scrollTop < near) {
      box.current.scrollTop = near;
      follow();
    }
    box.current.scrollTo({ top: 0, behavior: isMotionReduced() ? "auto" : "smooth" });
  };
  useImperativeHandle(ref, () => ({
    toNewest,
    jumpTo: (id) => {
      const index = Math.max(
        messages.findIndex((message) => message.id === id),
        0,
      );
      const row = rowOf(messages[index]?.id);
      if (row && box.current) {
        const behavior = isMotionReduced() ? "auto" : "smooth";
        box.current.scrollBy({ top: distanceToMiddle(box.current, row), behavior });
      } else {
        // The row isn't drawn yet: the range moves to a window's height around its place, and the
        // layout effect then centres it without animation.
        wanted.current = messages[index]?.id;
        const from = roomBelow(messages, heights, index);
        setRange({ from: from - innerHeight / 2, to: from + innerHeight / 2 });
      }
    },
  }));

  // The upper spacer is only an estimate, which moves nothing in sight because positions count
  // from the end.
  const list = (
    <div
      ref={box}
      onScroll={({ currentTarget }) => {
        setAway(-currentTarget.scrollTop > FAR);
        follow();
        noteStart();
      }}
      style={fromEnd}
    >
      <div ref={content}>
        <OlderMessages state={older} repeat={loadOlder} />
        <div style={{ height: first * USUAL_HEIGHT }} />
        <div ref={rows}>
          {messages.slice(first, last).map((message) => (
            <Row key={message.id} message={message} renderItem={renderItem} />
          ))}
        </div>
        <div style={{ height: below }} />
        <div ref={foot}>{footer}</div>
      </div>
    </div>
  );

  return (
    <View style={styles.fill}>
      {refreshControl ? cloneElement(refreshControl, { style: styles.fill } as object, list) : list}
      {isAway && <ToNewestButton onPress={toNewest} />}
    </View>
  );
}

interface RowProps<Message> {
  message: Message;
  renderItem: (message: Message) => ReactElement;
}

/** Drawn anew only when its message has changed. */
const Row = <Message,>({ message, renderItem }: RowProps<Message>) => <div>{renderItem(message)}</div>;

function distanceToMiddle(box: Element, row: Element): number {
  // The difference between the two middles, positive when the row is too low: a box from 0 to 800
  // and a row from 900 to 1000 give 550.
  const [outer, inner] = [box.getBoundingClientRect(), row.getBoundingClientRect()];
  return (inner.top + inner.bottom - outer.top - outer.bottom) / 2;
}

/** How far beyond the screen messages are kept ready for whoever scrolls. */
const BUFFER = 400;
/** Who is so near to the end, in screens, sees each new message. */
const NEAR = 0.2;
const FAR = 1500;

/**
 * column-reverse makes the box start at its end and scrollTop negative, on which the calculations
 * above rely. The browser's own scroll anchoring is off because the layout effect does that work.
 */
const fromEnd: CSSProperties = {
  display: "flex",
  flexDirection: "column-reverse",
  flex: "1 1 0",
  minHeight: 0,
  overflowX: "hidden",
  overflowY: "auto",
  overflowAnchor: "none",
  scrollbarWidth: "none",
  // A layer of its own.
  transform: "translateZ(0)",
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
