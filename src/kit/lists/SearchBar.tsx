/*
 * Draws a search field that slides away as its list scrolls, and turns typing into delayed
 * searches. The parent owns the search mode, while the text and its timer live in
 * `useDelayedSearch` and the scroll state in `useHidingByScroll`. Typing passes through `type`,
 * which asks for the search mode and then restarts the timer; `cancel` undoes both. Two slides,
 * one for the whole bar and one for the row of filters, are combined into a single upward shift,
 * so the outer height stays the same while things move.
 */
import { type ReactNode, useEffect, useRef, useState } from "react";
import { Animated, Platform, StyleSheet, TextInput, View } from "react-native";
import { useStableCallback } from "@/core/hooks/useStableCallback";
import { useBack } from "@/core/navigation/useBack";
import { textSizeLimit } from "@/platform/textSize";
import { strings } from "@/texts/strings";
import { fonts } from "@/theme/fonts";
import { colors } from "@/theme/palettes";
import { FILTERSBAR_HEIGHT, SEARCHBAR_HEIGHT } from "@/theme/sizes";
import { CustomText } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon } from "../basics/TarveloIcon";
import { headerShadow } from "../header/ShadowLine";
import { useSlide } from "../overlays/useSlide";

interface SearchBarProps {
  searchMode?: boolean;
  toggleSearchMode: (isOn: boolean) => void;
  searchFunction: (text: string, page: number) => void;
  /** Called with every change of the text, before the search. */
  textFunction?: (text: string) => void;
  /** Called when the user cancels the search. */
  clearFunction?: () => void;
  /** The list's offset, see `useRestingOffset`: scrolling down hides the bar, scrolling up shows it. */
  scrollAnimationValue?: Animated.Value;
  renderFiltersRow?: () => ReactNode;
  /** The user selects rows: `renderSelectRow` replaces the filters, and the search is disabled. */
  selectMode?: boolean;
  renderSelectRow?: () => ReactNode;
}

/**
 * A list's search field with the filters below it. It covers the top of its parent, so that the list doesn't need a new
 * layout while it moves: the list leaves `searchBarHeight` free above its first row.
 */
export function SearchBar({
  searchMode = false,
  toggleSearchMode,
  searchFunction,
  textFunction,
  clearFunction,
  scrollAnimationValue,
  renderFiltersRow,
  selectMode = false,
  renderSelectRow,
}: SearchBarProps) {
  const input = useRef<TextInput>(null);
  const { text, change, submit, clear } = useDelayedSearch(searchFunction, textFunction);
  // A search or a selection pins the bar, since the user needs its controls then.
  const [isHidden, show] = useHidingByScroll(scrollAnimationValue, searchMode || selectMode);
  // Only `renderFiltersRow` makes room for the second row. Without it, `renderSelectRow` isn't
  // drawn either.
  const height = searchBarHeight(!!renderFiltersRow);
  const hasRow = !!renderFiltersRow;
  // In select mode the row has to stay during a search too, because it holds the selection's
  // controls.
  const isRowHidden = searchMode && !selectMode;

  const [hidden] = useSlide(isHidden, { duration: 450 });
  // The row folds away at once, but returns only after 300 ms, when the Cancel button has faded
  // out and starts to give up its width.
  const [withoutRow, isRowGone] = useSlide(isRowHidden, { duration: 400, delay: isRowHidden ? 0 : 300 });

  const begin = () => {
    if (!selectMode) toggleSearchMode(true);
  };
  // Typing asks for the search mode as well, since a field reached by the Tab key has had no press
  // to do so.
  const type = (next: string) => {
    begin();
    change(next);
  };
  // `clear` comes first: it drops the waiting search and reports the empty text, so
  // `clearFunction` runs with no search of this bar still to come.
  const cancel = () => {
    clear();
    clearFunction?.();
    input.current?.blur();
    toggleSearchMode(false);
  };

  // While searching, going back does the same as the Cancel button.
  useBack(searchMode ? cancel : undefined);

  // The bar moves up by this much and the search row moves down in it by the same amount, so the
  // field stays still on the screen and covers the filters' place. Without a row there is nothing
  // to fold, hence 0.
  const rowShift = Animated.multiply(withoutRow, hasRow ? FILTERSBAR_HEIGHT : 0);
  // The shifts add up, as both slides can be under way at once. A bar 100 high moves up by 97 when
  // it hides, which leaves 3 visible.
  const shift = Animated.add(rowShift, Animated.multiply(hidden, height - EDGE));
  const shown = Animated.subtract(1, hidden);
  const rowShown = Animated.subtract(1, withoutRow);

  return (
    // The Tab key can focus a hidden bar.
    <View style={[styles.window, { height: height + EDGE }]} onFocus={show}>
      <Animated.View
        aria-hidden={isHidden}
        style={[styles.bar, { height, transform: [{ translateY: Animated.multiply(shift, -1) }] }]}
      >
        <Animated.View style={[styles.searchRow, { opacity: shown, transform: [{ translateY: rowShift }] }]}>
          <View style={[styles.field, selectMode && styles.restingField]}>
            <TarveloIcon
              name="search-16px"
              size={24}
              color={selectMode ? colors.gray_4 : colors.secondaryText}
              style={styles.glass}
            />
            <TextInput
              ref={input}
              value={text}
              onChangeText={type}
              onSubmitEditing={submit}
              // Not on focus: the Tab key may only be passing.
              {...(Platform.OS === "web" ? { onClick: begin } : { onPress: begin })}
              editable={!selectMode}
              placeholder={strings.search}
              placeholderTextColor={selectMode ? colors.gray_4 : colors.secondaryText}
              accessibilityLabel={strings.search}
              role="searchbox"
              returnKeyType="search"
              autoCorrect={false}
              underlineColorAndroid="transparent"
              allowFontScaling={false}
              style={[styles.input, textSizeLimit(1)]}
            />
          </View>
          <CancelButton isOpen={searchMode} disabled={selectMode} onPress={cancel} />
        </Animated.View>
        {hasRow && !isRowGone && (
          <Animated.View
            style={[
              styles.filtersRow,
              { opacity: Animated.multiply(shown, rowShown), transform: [{ scaleY: rowShown }] },
            ]}
          >
            {selectMode ? renderSelectRow?.() : renderFiltersRow()}
          </Animated.View>
        )}
      </Animated.View>
    </View>
  );
}

/** The space that a list leaves free for the bar above its first row. */
export const searchBarHeight = (hasFiltersRow: boolean) => SEARCHBAR_HEIGHT + (hasFiltersRow ? FILTERSBAR_HEIGHT : 0);

interface CancelButtonProps {
  isOpen: boolean;
  disabled: boolean;
  onPress: () => void;
}

function CancelButton({ isOpen, disabled, onPress }: CancelButtonProps) {
  // Opening makes room first and then fades the text in: width from 0 to 400 ms, opacity from 400
  // to 700. Closing goes the other way round, opacity until 300 and width from 300 to 700. The
  // width is a maximum of 90, so a shorter label takes less.
  const [width] = useSlide(isOpen, { duration: 400, delay: isOpen ? 0 : 300, movesLayout: true });
  const [opacity] = useSlide(isOpen, { duration: 300, delay: isOpen ? 400 : 0, movesLayout: true });

  return (
    <Animated.View style={[styles.cancel, { opacity, maxWidth: Animated.multiply(width, 90) }]} aria-hidden={!isOpen}>
      <NativeTouchable
        onPress={onPress}
        disabled={disabled || !isOpen}
        tabIndex={isOpen ? 0 : -1}
        style={styles.cancelButton}
      >
        <CustomText
          color={disabled ? "gray_4" : "buttonText"}
          numberOfLines={1}
          allowFontScaling={false}
          style={styles.cancelText}
        >
          {strings.buttons.cancel}
        </CustomText>
      </NativeTouchable>
    </Animated.View>
  );
}

/** Searches when the typing pauses. Cancelling drops a search that hasn't started yet. */
function useDelayedSearch(search: SearchBarProps["searchFunction"], tell?: SearchBarProps["textFunction"]) {
  const [text, setText] = useState("");
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // The timer may fire several renders after it was set, so it calls the search through a stable
  // wrapper.
  const find = useStableCallback(search);

  const write = (next: string) => {
    setText(next);
    tell?.(next);
  };
  const drop = () => clearTimeout(timer.current);
  // At most one search waits at a time, as each call drops the previous one. An empty text only
  // drops it and sets no new timer.
  const searchSoon = (wanted: string) => {
    drop();
    if (wanted) timer.current = setTimeout(() => find(wanted, 1), 700);
  };

  // Unmounting drops the waiting search too.
  useEffect(() => drop, []);

  return {
    text,
    // A text of one letter becomes "" here, which also cancels the search for a longer text typed
    // just before.
    change: (next: string) => {
      write(next);
      searchSoon(next.length >= 2 ? next : "");
    },
    // Takes one letter as well. The pause starts anew, so submitting during it doesn't lead to a
    // second search.
    submit: () => searchSoon(text),
    clear: () => {
      drop();
      write("");
    },
  };
}

function useHidingByScroll(offset: Animated.Value | undefined, isFixed: boolean) {
  const [isHidden, setHidden] = useState(false);
  // The offset at the last move of 200 or more, not the latest one, so that slow scrolling adds
  // up.
  const last = useRef(0);
  // Set during the render, so that React repeats it at once and no hidden bar is drawn for a
  // search or selection. The condition is false in the repeat, which ends the loop.
  if (isHidden && isFixed) setHidden(false);

  const follow = useStableCallback(({ value }: { value: number }) => {
    // iOS reports negative offsets while the list bounces at its top; springing back from there
    // isn't scrolling down.
    const isBounce = Platform.OS === "ios" && value < 0;
    // Leaves `last` alone as well, so once the bar is no longer pinned, the distance counts from
    // the offset before that.
    if (isFixed || isBounce || Math.abs(value - last.current) < 200) return;
    // From 0, an offset of 250 hides the bar and 40 then shows it. Hiding takes an offset of at
    // least 200, so a return to 0 is far enough to bring the bar back.
    setHidden(value > last.current);
    last.current = value;
  });

  // `follow` is stable, so the listener is replaced only when the list brings another offset.
  useEffect(() => {
    const listener = offset?.addListener(follow);
    return () => {
      if (listener) offset?.removeListener(listener);
    };
  }, [offset, follow]);

  return [isHidden, () => setHidden(false)] as const;
}

/** The part of a hidden bar that stays visible: its lower edge with the shadow. */
const EDGE = 3;

/**
 * The window cuts off what slides above its top edge, and lets touches beside the bar through to
 * the list.
 */
const styles = StyleSheet.create({
  window: {
    position: "absolute",
    top: 0,
    left: 0,
    right: 0,
    zIndex: 2,
    overflow: "hidden",
    pointerEvents: "box-none",
  },
  bar: { ...headerShadow, paddingHorizontal: 16, backgroundColor: colors.screenBackground },
  searchRow: {
    // One less, so that the field doesn't cover the bar's lower edge when it moves down.
    height: SEARCHBAR_HEIGHT - 1,
    zIndex: 1,
    flexDirection: "row",
    alignItems: "center",
    backgroundColor: colors.screenBackground,
  },
  field: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    height: 36,
    borderRadius: 6,
    backgroundColor: colors.gray_5,
  },
  restingField: { backgroundColor: colors.gray_6 },
  glass: { marginHorizontal: 10 },
  input: {
    ...fonts.regular,
    flex: 1,
    minWidth: 0,
    height: "100%",
    paddingVertical: 0,
    paddingHorizontal: 0,
    paddingRight: 10,
    fontSize: 16,
    color: colors.gray_1,
    outlineStyle: "solid",
    outlineWidth: 0,
  },
  cancel: { height: "100%", overflow: "hidden" },
  cancelButton: { height: "100%", paddingLeft: 10, justifyContent: "center" },
  cancelText: { fontSize: 14 },
  filtersRow: {
    flexDirection: "row",
    justifyContent: "space-between",
    height: FILTERSBAR_HEIGHT,
    paddingBottom: 5,
    transformOrigin: "top",
  },
});
