/*
 * Wraps the list, which arrives as a child, and turns a pull by touch or mouse into a call of
 * `onRefresh`. A press notes where it began and its release compares the two heights on the page;
 * the pull and the button both end in `refresh`. The parent owns `refreshing`, which also puts a
 * spinner in the place of the button's icon.
 */
import { type ReactNode, useRef, useState } from "react";
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon } from "../basics/TarveloIcon";
import type { RefreshControlProps } from "./RefreshControl";

interface Props extends RefreshControlProps {
  /** The browser build passes the list as a child, with the list's own style. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/**
 * The distance must exceed this: for a press at 100, a release at 180 does nothing and one at 181
 * refreshes.
 */
const pullDistance = 80;

/** Pull to refresh for the browser, by touch and by mouse. For the keyboard there is a button at the top. */
export function RefreshControl({ refreshing, onRefresh, progressViewOffset = 0, hasButton, children, style }: Props) {
  const pulledFrom = useRef<number>(undefined);
  const [isFocused, setFocused] = useState(false);

  // While a refresh runs, further pulls and presses are dropped here.
  const refresh = () => {
    if (!refreshing) onRefresh();
  };
  // Undefined marks a press that can't become a pull, because something around it was scrolled
  // down already.
  const begin = ({ nativeEvent: { pageY, target } }: PressAt) => {
    pulledFrom.current = isAtTop(target) ? pageY : undefined;
  };
  const end = ({ nativeEvent: { pageY } }: PressAt) => {
    if (pulledFrom.current !== undefined && pageY - pulledFrom.current > pullDistance) refresh();
  };
  const pulls = { onTouchStart: begin, onTouchEnd: end, onMouseDown: begin, onMouseUp: end };

  return (
    <View style={[style, styles.frame]} {...(pulls as object)}>
      {(!hasButton || refreshing) && (
        <View style={[styles.top, { top: progressViewOffset + 4 }]}>
          <NativeTouchable
            onPress={refresh}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
            accessibilityLabel={strings.buttons.update}
            accessibilityState={{ busy: refreshing }}
            style={[styles.button, (isFocused || refreshing) && styles.shown]}
          >
            {refreshing ? (
              <ActivityIndicator size="small" color={colors.loader} />
            ) : (
              <TarveloIcon name="refresh" size={20} color={colors.loader} />
            )}
          </NativeTouchable>
        </View>
      )}
      {children}
    </View>
  );
}

interface PressAt {
  nativeEvent: { pageY: number; target: unknown };
}

/**
 * Walks from the pressed element up to the root, since any ancestor may be the one that scrolls. A
 * single scrolled one is enough for false; a null target counts as being at the top.
 */
function isAtTop(target: unknown): boolean {
  let element = target as HTMLElement | null;
  while (element) {
    if (element.scrollTop > 0) return false;
    element = element.parentElement;
  }
  return true;
}

const styles = StyleSheet.create({
  frame: { flexGrow: 1, flexShrink: 1, flexDirection: "column", overflow: "hidden" },
  top: { position: "absolute", zIndex: 1, left: 0, right: 0, alignItems: "center", pointerEvents: "none" },
  button: {
    width: 36,
    height: 36,
    borderRadius: 18,
    opacity: 0,
    justifyContent: "center",
    alignItems: "center",
    backgroundColor: colors.screenBackground,
    boxShadow: "0px 1px 6px rgba(0, 0, 0, 0.2)",
  },
  shown: { opacity: 1 },
});
