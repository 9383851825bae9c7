import { type ComponentProps, createContext, useRef } from "react";
import { ScrollView, type View } from "react-native";
import { useStableCallback } from "@/core/hooks/useStableCallback";

type Measurable = Pick<View, "measureInWindow">;

/** For an error to show itself when it appears. */
export const RevealContext = createContext<(error: Measurable) => void>(() => {});

/** The scrolled content of a form. When errors appear out of sight, it brings the topmost of them into view. */
export function FormScroll({ onScroll, ...props }: ComponentProps<typeof ScrollView>) {
  const scroll = useRef<ScrollView>(null);
  const offset = useRef(0);
  const appeared = useRef<Measurable[]>([]);

  const showTopmost = async () => {
    const frame = scroll.current?.getNativeScrollRef();
    const errors = appeared.current.splice(0);
    if (!frame) return;
    const seen = await placeOf(frame);
    const places = await Promise.all(errors.map(placeOf));
    const top = Math.min(...places.map(({ y }) => y));
    const isSeen = top >= seen.y + FIELD_HEIGHT && top + MESSAGE_HEIGHT <= seen.y + seen.height;
    if (!isSeen) scroll.current?.scrollTo({ y: offset.current + top - seen.y - FIELD_HEIGHT });
  };

  const reveal = useStableCallback((error: Measurable) => {
    appeared.current.push(error);
    // The other errors of the same save appear at once.
    if (appeared.current.length === 1) setTimeout(showTopmost);
  });

  return (
    <RevealContext value={reveal}>
      <ScrollView
        ref={scroll}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        {...props}
        onScroll={(event) => {
          offset.current = event.nativeEvent.contentOffset.y;
          onScroll?.(event);
        }}
      />
    </RevealContext>
  );
}

const placeOf = (view: Measurable) =>
  new Promise<{ y: number; height: number }>((resolve) =>
    view.measureInWindow((_x, y, _width, height) => resolve({ y, height })),
  );

/** An error stands under its field, which is to be seen as well. */
const FIELD_HEIGHT = 100;
const MESSAGE_HEIGHT = 24;
