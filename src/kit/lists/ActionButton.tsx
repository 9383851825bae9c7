/*
 * Draws a floating button that can unfold a menu of smaller actions. useSpringMenu holds the
 * state: whether the items are mounted, and an animated value from 0 to 1 that turns the icon and
 * fades and moves the items. ActionButton hands this value, close and its own look to the items
 * through the Menu context, where each item may override the look. Closing runs the spring back
 * first and unmounts the items only when it has finished.
 */
import { Children, createContext, type ReactNode, use, useEffect, useState } from "react";
import { Animated, type BlurEvent, Dimensions, Platform, Pressable, StyleSheet, View } from "react-native";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { onBack } from "@/platform/back";
import { colors } from "@/theme/palettes";
import { standardBorderWidth } from "@/theme/sizes";
import { CustomText } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon, type TarveloIconName } from "../basics/TarveloIcon";

interface Look {
  buttonColor?: string;
  size?: number;
  offsetX?: number;
  position?: "left" | "center" | "right";
  verticalOrientation?: "up" | "down";
}

interface ActionButtonProps extends Look {
  /** The button's label for screen readers. */
  label: string;
  onPress?: () => void;
  iconName?: TarveloIconName;
  offsetY?: number;
  /** `ActionButtonItem`s: a press opens them. */
  children?: ReactNode;
}

/** The round button that floats above the lower corner of a list. */
export function ActionButton({
  label,
  onPress,
  iconName = "plus",
  buttonColor = colors.filledButton,
  size = 56,
  offsetX = 30,
  offsetY = 30,
  position = "right",
  verticalOrientation = "up",
  children,
}: ActionButtonProps) {
  const { progress, isOpen, open, close } = useSpringMenu();
  const isUp = verticalOrientation === "up";
  // toArray drops false, null and undefined, so a button whose conditional items are all absent
  // has no menu.
  const hasItems = Children.toArray(children).length > 0;

  const press = () => {
    onPress?.();
    if (!hasItems) return;
    if (isOpen) close();
    else open();
  };

  /** In the browser: closes the menu when the focus leaves it, since the open items cover what would have the focus. */
  const closeBehind = (event: BlurEvent) => {
    // In the browser the event has the DOM's focus fields, which React Native's type lacks.
    // relatedTarget is what receives the focus; when it is null, as when the window loses the
    // focus, the menu stays open.
    const { currentTarget, relatedTarget } = event as unknown as FocusEvent;
    if (isOpen && relatedTarget && !(currentTarget as Node).contains(relatedTarget as Node)) close();
  };

  // The cover comes before the column and so lies beneath it: a press beside the button and items
  // closes the menu. The button precedes its items in the tree even if they stand above it, since
  // column-reverse changes only the drawing.
  return (
    <View style={styles.cover} {...(Platform.OS === "web" && { onBlur: closeBehind })}>
      {isOpen && (
        <Pressable testID="menu-cover" style={StyleSheet.absoluteFill} onPress={close} aria-hidden tabIndex={-1} />
      )}
      <View style={[styles.column, { paddingVertical: offsetY, flexDirection: isUp ? "column-reverse" : "column" }]}>
        <View style={{ alignSelf: sides[position], marginHorizontal: offsetX }}>
          <NativeTouchable
            onPress={press}
            accessibilityLabel={label}
            accessibilityState={hasItems ? { expanded: isOpen } : undefined}
            android_ripple={ripple}
            style={[styles.circle, styles.shadow, circleOf(size, buttonColor)]}
          >
            <Animated.View
              style={{
                transform: [{ rotate: progress.interpolate({ inputRange: [0, 1], outputRange: ["0deg", "45deg"] }) }],
              }}
            >
              <TarveloIcon name={iconName} size={20} color={colors.white} />
            </Animated.View>
          </NativeTouchable>
        </View>
        {isOpen && (
          <Menu value={{ progress, close, mainSize: size, buttonColor, size, offsetX, position, verticalOrientation }}>
            <View style={[styles.items, !isUp && styles.itemsBelow]}>{children}</View>
          </Menu>
        )}
      </View>
    </View>
  );
}

/**
 * Either a title, which is shown and also read out, or a label for screen readers alone; the types
 * forbid both together.
 */
type ItemName = { title: string; label?: undefined } | { title?: undefined; label: string };

type ActionButtonItemProps = Look &
  ItemName & {
    onPress: () => void;
    hideShadow?: boolean;
    /** The circle's content, usually an icon. */
    children?: ReactNode;
  };

/** One of the actions of an `ActionButton`, whose look it inherits. */
export function ActionButtonItem({
  title,
  label,
  onPress,
  hideShadow = false,
  children,
  ...own
}: ActionButtonItemProps) {
  const menu = use(Menu);
  if (!menu) return null;

  // Leave a look prop out to inherit it: an explicit undefined would replace the menu's value.
  const { progress, close, mainSize, buttonColor, size, offsetX, position, verticalOrientation } = { ...menu, ...own };
  // Centres the circle on the main button's axis: with an offset of 30, a main size of 56 and an
  // item size of 40, the inset is 30 + 8 = 38.
  const inset = offsetX + (mainSize - size) / 2;
  const from = verticalOrientation === "up" ? 40 : -40;
  const shadow = !hideShadow && styles.shadow;
  // close only starts the fade, so the action runs without waiting for it.
  const press = () => {
    close();
    onPress();
  };

  // The title is a second target for the same press. It is hidden from screen readers and the tab
  // order because the circle already bears its name.
  return (
    <Animated.View
      style={[
        styles.item,
        {
          height: size,
          paddingHorizontal: inset,
          opacity: progress,
          transform: [{ translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [from, 0] }) }],
        },
      ]}
    >
      <NativeTouchable
        onPress={press}
        accessibilityLabel={title ?? label}
        android_ripple={ripple}
        style={[styles.circle, shadow, circleOf(size, buttonColor), { alignSelf: sides[position] }]}
      >
        {children}
      </NativeTouchable>
      {title && (
        <View style={[styles.titlePlace, besideCircle(position, inset, size)]}>
          <NativeTouchable onPress={press} hitSlop={11} aria-hidden tabIndex={-1} style={[styles.title, shadow]}>
            <CustomText style={styles.titleText}>{title}</CustomText>
          </NativeTouchable>
        </View>
      )}
    </Animated.View>
  );
}

interface OpenMenu extends Required<Look> {
  progress: Animated.Value;
  close: () => void;
  /**
   * The main button's size, kept apart because an item may override size but needs both for its
   * inset.
   */
  mainSize: number;
}

const Menu = createContext<OpenMenu | undefined>(undefined);

/** The open menu's state. The items stay mounted until they have faded out. */
function useSpringMenu() {
  const [progress] = useState(() => new Animated.Value(0));
  const [isOpen, setOpen] = useState(false);

  // A new spring on the same value stops the running one, which then ends with finished false.
  // After two closes in a row only the last one unmounts the items.
  const spring = (toValue: number, onEnd?: () => void) =>
    Animated.spring(progress, { toValue, useNativeDriver: Platform.OS !== "web" }).start(({ finished }) => {
      if (finished) onEnd?.();
    });
  // The items must be mounted for the spring to show; they start at progress 0, invisible.
  const open = () => {
    setOpen(true);
    spring(1);
  };
  const close = useStableCallback(() => spring(0, () => setOpen(false)));

  // Listens for back presses while the items are mounted, the fade included. What onBack returns
  // serves as the effect's cleanup.
  useEffect(() => {
    if (!isOpen) return;
    return onBack(() => {
      close();
      return true;
    });
  }, [isOpen, close]);

  return { progress, isOpen, open, close };
}

const sides = { left: "flex-start", center: "center", right: "flex-end" } as const;
const ripple = { color: "rgba(255, 255, 255, 0.75)", foreground: true };
const windowWidth = Dimensions.get("window").width;

const circleOf = (size: number, backgroundColor: string) => ({
  width: size,
  height: size,
  borderRadius: size / 2,
  backgroundColor,
});

/** The position of an item's title. Both sides are set, so that a long title stays on the screen. */
function besideCircle(position: "left" | "center" | "right", inset: number, size: number) {
  // Absolute positions ignore the item's padding, so the inset is counted here too. The gap to the
  // circle is 20: at the right, with an inset of 30 and a size of 56, the title ends 106 from the
  // edge. For a centred circle the title stands to its left.
  if (position === "left") return { left: inset + size + 20, right: 16, alignItems: "flex-start" as const };
  const right = position === "right" ? inset + size + 20 : (windowWidth + size) / 2 + 20;
  return { right, left: 16, alignItems: "flex-end" as const };
}

/**
 * The wrappers are box-none so that touches between the circles reach what lies beneath. An item's
 * bottom margin also separates the menu from a button below it; with the button above, itemsBelow
 * makes that gap.
 */
const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 3, pointerEvents: "box-none" },
  column: { flex: 1, pointerEvents: "box-none" },
  circle: { alignItems: "center", justifyContent: "center" },
  shadow: { boxShadow: "0px 5px 3px rgba(0, 0, 0, 0.35)" },
  items: { pointerEvents: "box-none" },
  itemsBelow: { marginTop: 20 },
  item: { marginBottom: 20, justifyContent: "center", pointerEvents: "box-none" },
  titlePlace: { position: "absolute", top: 0, bottom: 0, justifyContent: "center", pointerEvents: "box-none" },
  title: {
    minHeight: 22,
    maxWidth: "100%",
    justifyContent: "center",
    paddingHorizontal: 8,
    borderWidth: standardBorderWidth,
    borderColor: colors.border,
    borderRadius: 3,
    backgroundColor: colors.white,
  },
  titleText: { fontSize: 12 },
});
