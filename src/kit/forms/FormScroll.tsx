import { type ComponentProps, useEffect, useRef, useState } from "react";
import { type Control, type FieldValues, useFormState } from "react-hook-form";
import { Platform, ScrollView, TextInput } from "react-native";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { createSignal } from "@/platform/signal";
import { HoldScreen } from "../lists/HoldScreen";
import { type Measurable, RevealContext } from "./RevealContext";
import { ScrollContext } from "./ScrollContext";

interface Props<Values extends FieldValues> extends ComponentProps<typeof ScrollView> {
  control: Control<Values>;
}

/**
 * The scroll view of a form. After every refused save, and when errors appear, it scrolls to the topmost error. On an
 * iPhone it also keeps the focused field above the keyboard.
 */
export function FormScroll<Values extends FieldValues>({ control, onScroll, ...props }: Props<Values>) {
  const { submitCount, isSubmitSuccessful } = useFormState({ control });
  const scroll = useRef<ScrollView>(null);
  const offset = useRef(0);
  const errors = useRef(new Set<Measurable>());
  const appeared = useRef(new Set<Measurable>());
  const [isHeld, setHeld] = useState(false);
  const [scrolled] = useState(() => createSignal<void>());

  const showTopmost = async () => {
    const frame = scroll.current?.getNativeScrollRef();
    const wanted = [...appeared.current];
    appeared.current.clear();
    if (!frame || wanted.length === 0) return;
    const seen = await placeOf(frame);
    const places = await Promise.all(wanted.map(placeOf));
    const top = Math.min(...places.map(({ y }) => y));
    const isSeen = top >= seen.y + FIELD_HEIGHT && top + MESSAGE_HEIGHT <= seen.y + seen.height - TOAST_HEIGHT;
    if (!isSeen) scroll.current?.scrollTo({ y: offset.current + top - seen.y - FIELD_HEIGHT });
  };

  const reveal = useStableCallback((error: Measurable, isNew: boolean) => {
    errors.current.add(error);
    if (isNew) {
      appeared.current.add(error);
      // Waits for the other errors of the same save.
      setTimeout(showTopmost);
    }
    return () => {
      errors.current.delete(error);
      appeared.current.delete(error);
    };
  });

  useEffect(() => {
    if (submitCount === 0 || isSubmitSuccessful) return;
    appeared.current = new Set(errors.current);
    showTopmost();
  }, [submitCount]);

  /** Called when the keyboard has made the form shorter. Android scrolls to the focused field by itself. */
  const showFocused = async () => {
    const frame = scroll.current?.getNativeScrollRef();
    const field = TextInput.State.currentlyFocusedInput();
    if (!frame || !field) return;
    const [seen, place] = await Promise.all([placeOf(frame), placeOf(field)]);
    const below = place.y + place.height + MESSAGE_HEIGHT - seen.y - seen.height;
    // For a long text at most to its beginning.
    if (below > 0) scroll.current?.scrollTo({ y: offset.current + Math.min(below, place.y - seen.y) });
  };

  return (
    <RevealContext value={reveal}>
      <HoldScreen value={setHeld}>
        <ScrollContext value={scrolled}>
          <ScrollView
            ref={scroll}
            keyboardShouldPersistTaps="handled"
            scrollEventThrottle={16}
            scrollEnabled={!isHeld}
            onLayout={Platform.OS === "ios" ? showFocused : undefined}
            {...props}
            onScroll={(event) => {
              offset.current = event.nativeEvent.contentOffset.y;
              scrolled.send();
              onScroll?.(event);
            }}
          />
        </ScrollContext>
      </HoldScreen>
    </RevealContext>
  );
}

const placeOf = (view: Measurable) =>
  new Promise<{ y: number; height: number }>((resolve) =>
    view.measureInWindow((_x, y, _width, height) => resolve({ y, height })),
  );

/** The error is below its field, which must be visible, too. */
const FIELD_HEIGHT = 100;
const MESSAGE_HEIGHT = 24;
/** The toast of a refused save covers the lower edge. */
export const TOAST_HEIGHT = 72;
