/*
 * Draws a search field whose text belongs to the parent: changes go out through the usual
 * `TextInput` handlers and come back as `searchText`. A surrounding lock makes it read-only. With
 * `onClearText` it also offers a clear button while there is text.
 */
import { type ComponentProps, use } from "react";
import { type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from "react-native";
import { keyboard } from "@/platform/keyboard";
import { strings } from "@/texts/strings";
import { fonts } from "@/theme/fonts";
import { colors } from "@/theme/palettes";
import { LockContext } from "../basics/Lockable";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon, type TarveloIconName } from "../basics/TarveloIcon";

/**
 * `value` is left out so that `searchText` is the only source of the text.
 */
interface SearchFieldProps extends Omit<ComponentProps<typeof TextInput>, "value"> {
  searchText: string;
  /** Adds a button that clears the text. */
  onClearText?: () => void;
  searchIcon?: TarveloIconName;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * Built once when the module loads, not with each render.
 */
const searchHint = `${strings.search}...`;

/**
 * The placeholder also serves as the accessibility label, unless the caller passes one. What
 * stands before the spread props is a default; `editable`, `placeholder` and `value` come after it
 * and can't be overridden that way.
 */
export function SearchField({
  searchText,
  onClearText,
  placeholder = searchHint,
  searchIcon = "setting-search",
  containerStyle,
  style,
  ...props
}: SearchFieldProps) {
  const isLocked = use(LockContext);
  // The text disappears only when the parent answers with an empty `searchText`, which removes the
  // button too. Its icon of 20 with a `hitSlop` of 12 on each side gives a target of 44.
  const clear = () => {
    onClearText?.();
    keyboard.hide();
  };

  return (
    <View style={[styles.row, containerStyle]}>
      <View style={styles.field}>
        <TextInput
          accessibilityLabel={placeholder}
          placeholderTextColor={colors.secondaryText}
          returnKeyType="search"
          autoCorrect={false}
          {...props}
          editable={!isLocked}
          placeholder={placeholder}
          value={searchText}
          style={[styles.input, style]}
        />
        {!!onClearText && searchText !== "" && (
          <NativeTouchable onPress={clear} accessibilityLabel={strings.buttons.clear} hitSlop={12} style={styles.clear}>
            <TarveloIcon name="close" size={20} color={colors.secondaryText} />
          </NativeTouchable>
        )}
        <TarveloIcon name={searchIcon} size={20} color={colors.secondaryText} />
      </View>
    </View>
  );
}

/**
 * The input has a minimum height rather than a fixed one, so it can grow with the system's text
 * size.
 */
const styles = StyleSheet.create({
  row: {
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.screenBackground,
  },
  // The same look as in `SearchBar`.
  field: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 10,
    borderRadius: 6,
    backgroundColor: colors.gray_5,
  },
  input: {
    ...fonts.regular,
    flex: 1,
    minHeight: 36,
    padding: 0,
    fontSize: 16,
    color: colors.text,
    outlineStyle: "solid",
    outlineWidth: 0,
  },
  clear: { justifyContent: "center" },
});
