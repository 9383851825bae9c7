import {
  type ComponentType,
  createContext,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useRef,
  useState,
} from "react";
import {
  Animated,
  Easing,
  KeyboardAvoidingView,
  Platform,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  type ViewStyle,
} from "react-native";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { onOtherScreen } from "@/core/navigation";
import { Toast } from "@/core/notices/toast";
import { onBack } from "@/platform/back";
import { isMotionReduced } from "@/platform/reducedMotion";
import { clipped } from "@/theme/clipped";
import { colors } from "@/theme/palettes";
import { NativeTouchable } from "../basics/NativeTouchable";
import { Overlay } from "../overlays/OverlayHost";
import { SheetScroll } from "./SheetScroll";

export interface SheetHandle<Data> {
  /** Opens the sheet. If it is open already, its content is mounted again with the new data. */
  show: (...data: undefined extends Data ? [data?: Data] : [data: Data]) => void;
}

/** The props that a sheet's content gets besides the caller's. */
export interface InSheet<Data = undefined> {
  data: Data;
  closeModal: () => void;
  /** The sheet is sliding out. */
  isClosing?: boolean;
}

type SheetProps<Props extends Partial<InSheet<unknown>>> = Omit<Props, keyof InSheet> & {
  ref?: Ref<SheetHandle<Props["data"]>>;
  /** Called once when the sheet begins to open and once when it begins to close. */
  toggleSwipeableLayout?: () => void;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

/** Whether a component is rendered in a sheet. */
export const SheetContext = createContext(false);

/** Turns a component into a sheet that slides up over the whole app. It is mounted only while the sheet is open. */
export function withAnimation<Props extends Partial<InSheet<unknown>>>(
  Content: ComponentType<Props>,
  /** What screen readers say when it opens. */
  name: string | ((props: Props) => string | undefined),
  {
    withoutScrollView = false,
    /** The sheet is mounted once, outside the screens that open it: it closes when another screen gets the focus. */
    isShared = false,
  } = {},
) {
  return function Sheet({ ref, toggleSwipeableLayout, contentContainerStyle, ...props }: SheetProps<Props>) {
    const [shown, setShown] = useState<{ id: number; data: unknown; isClosing: boolean }>();
    const isOpen = shown !== undefined && !shown.isClosing;
    const toggle = useStableCallback(toggleSwipeableLayout);

    useImperativeHandle(ref, () => ({ show: (...[data]) => setShown({ id: nextId(), data, isClosing: false }) }), []);

    useEffect(() => {
      if (!isOpen) return;
      toggle();
      return () => toggle();
    }, [isOpen]);

    useEffect(() => {
      if (isShared && isOpen) return onOtherScreen(() => setShown(undefined));
    }, [isOpen]);

    if (!shown) return null;

    // By its id, so that a command that ends late doesn't close a sheet that was opened since.
    const closeModal = () => setShown((now) => (now?.id === shown.id ? { ...now, isClosing: true } : now));
    const contentProps = { ...props, data: shown.data, closeModal, isClosing: shown.isClosing } as unknown as Props;
    const content = <Content key={shown.id} {...contentProps} />;
    return (
      <Overlay
        name={(typeof name === "string" ? name : name(contentProps)) ?? ""}
        isClosing={shown.isClosing}
        close={() => setShown(undefined)}
      >
        <SlidingCard
          isClosing={shown.isClosing}
          onClose={closeModal}
          onClosed={() => setShown((now) => (now?.isClosing ? undefined : now))}
        >
          <SheetContext value>
            {withoutScrollView ? content : <SheetScroll style={contentContainerStyle}>{content}</SheetScroll>}
          </SheetContext>
        </SlidingCard>
      </Overlay>
    );
  };
}

let lastId = 0;
const nextId = () => ++lastId;

interface SlidingCardProps {
  children: ReactNode;
  isClosing: boolean;
  onClose: () => void;
  onClosed: () => void;
}

function SlidingCard({ children, isClosing, onClose, onClosed }: SlidingCardProps) {
  const { height } = useWindowDimensions();
  const close = useStableCallback(onClose);
  const closed = useStableCallback(onClosed);
  const [progress] = useState(() => new Animated.Value(0));
  const [distance] = useState(() => (isMotionReduced() ? 0 : 1));
  const isResting = useRef(true);

  useEffect(() => {
    const slide = Animated.timing(progress, {
      toValue: isClosing ? 0 : 1,
      duration: 300,
      delay: isResting.current ? 100 : 0,
      easing: Easing.bezier(0.42, 0, 1, 1),
      useNativeDriver: Platform.OS !== "web",
    });
    isResting.current = false;
    slide.start(({ finished }) => {
      isResting.current = finished;
      if (finished && isClosing) closed();
    });
    return () => slide.stop();
  }, [isClosing]);

  // A toast from before would cover the sheet's last rows.
  useEffect(Toast.clear, []);

  useEffect(
    () =>
      onBack(() => {
        close();
        return true;
      }),
    [],
  );

  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [height * distance, 0] });
  return (
    <Animated.View style={[styles.backdrop, { opacity: progress }]} onAccessibilityEscape={close}>
      <KeyboardAvoidingView behavior="padding" style={styles.room}>
        <NativeTouchable testID="backdrop" style={styles.rest} onPress={close} aria-hidden tabIndex={-1} />
        <Animated.View
          style={[styles.card, { maxHeight: height * 0.9, transform: [{ translateY }] }]}
          // A second tap on a row must not run its command again.
          pointerEvents={isClosing ? "none" : "auto"}
        >
          {children}
        </Animated.View>
      </KeyboardAvoidingView>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, ...clipped, backgroundColor: "rgba(139, 145, 139, 0.4)" },
  room: { flex: 1 },
  rest: { flex: 1 },
  card: {
    flexShrink: 1,
    overflow: "hidden",
    backgroundColor: colors.screenBackground,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
});
