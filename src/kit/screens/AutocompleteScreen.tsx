/*
 * A search screen that gets its data source and its receiver through the route's params. Typing
 * updates the text at once and, from two letters on, schedules a load in `useSuggestions`, which
 * returns the list and the loading state. Choosing a suggestion or the typed text passes it to
 * `acceptFunction` and then leaves the screen.
 */
import { type ReactElement, useEffect, useRef, useState } from "react";
import { ActivityIndicator, FlatList, StyleSheet, TextInput, View } from "react-native";
import type { ScreenProps } from "@/core/navigation";
import { strings } from "@/texts/strings";
import { fonts } from "@/theme/fonts";
import { colors } from "@/theme/palettes";
import { CardNB } from "../basics/CardNB";
import { CustomText } from "../basics/CustomText";
import { NativeTouchable } from "../basics/NativeTouchable";
import { TarveloIcon } from "../basics/TarveloIcon";
import { KeyboardSpacer } from "../fields/KeyboardSpacer";

interface Suggestion {
  result: string;
}

interface Params {
  screenTitle?: string;
  /** The field's first text. */
  queryText?: string;
  /**
   * May reject: the screen then shows no suggestions, and the typed text can still be chosen.
   */
  getData: (text: string) => Promise<Suggestion[]>;
  /** Gets a suggestion as `getData` returned it, or the typed text. */
  acceptFunction(result: Suggestion | string): void;
  /**
   * Replaces the default row together with its press handler.
   */
  renderItem?: (row: { item: Suggestion; index: number }) => ReactElement;
}

/**
 * Adds the route to the app's route types by declaration merging, which is what gives
 * `route.params` its type below.
 */
declare module "@/core/navigation" {
  interface Routes {
    Autocomplete: Params;
  }
}

/** Suggests while the user types. The typed text can be chosen, too. */
export function AutocompleteScreen({ navigation, route }: ScreenProps<"Autocomplete">) {
  const { screenTitle, queryText = "", getData, acceptFunction, renderItem } = route.params;
  const [text, setText] = useState(queryText);
  const { suggestions, isLoading, suggestFor } = useSuggestions(queryText, getData);

  // The field is controlled, so the text must be set even when it is too short to search for.
  // Submitting has no such limit: a single letter is searched for then.
  const type = (typed: string) => {
    setText(typed);
    if (typed.length >= 2) suggestFor(typed);
  };

  const accept = (result: Suggestion | string) => {
    // A second tap must not go back twice.
    if (!navigation.isFocused()) return;
    // The result is handed over before going back, while this screen still has the focus.
    acceptFunction?.(result);
    navigation.goBack();
  };

  // If the typed text equals a suggestion, its row hands over that suggestion, so the receiver
  // gets the full object and not just the text. `submitBehavior="submit"` keeps the focus in the
  // field after a search.
  return (
    <View style={styles.screen}>
      <CardNB style={styles.field}>
        <TextInput
          value={text}
          onChangeText={type}
          onSubmitEditing={() => suggestFor(text)}
          submitBehavior="submit"
          returnKeyType="search"
          autoFocus
          autoCorrect={false}
          accessibilityLabel={screenTitle ?? strings.search}
          style={styles.input}
        />
        {isLoading ? (
          <ActivityIndicator size="small" color={colors.loader} />
        ) : (
          <TarveloIcon name="setting-search" size={20} color={colors.secondaryText} />
        )}
      </CardNB>
      {suggestions.length > 0 && (
        <CardNB style={styles.suggestions}>
          <FlatList
            data={suggestions}
            keyExtractor={(_, index) => String(index)}
            renderItem={renderItem ?? (({ item }) => <Row text={item.result} onPress={() => accept(item)} />)}
            keyboardShouldPersistTaps="handled"
          />
        </CardNB>
      )}
      {text !== "" && (
        <CardNB>
          <Row text={text} onPress={() => accept(suggestions.find(({ result }) => result === text) ?? text)} />
        </CardNB>
      )}
      <KeyboardSpacer />
    </View>
  );
}

const Row = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <NativeTouchable onPress={onPress} style={styles.row}>
    <CustomText>{text}</CustomText>
  </NativeTouchable>
);

/** Loads when the typing pauses. The answer to an older text is dropped. */
function useSuggestions(firstText: string, getData?: Params["getData"]) {
  const [suggestions, setSuggestions] = useState<Suggestion[]>([]);
  const [isLoading, setLoading] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Number of the latest load. An answer counts only if its load still has this number.
  const lastLoad = useRef(0);

  // If "Be" is load 1 and "Berlin" load 2, a late answer to "Be" finds 1 against 2 and returns. It
  // leaves the loading state alone as well, since that belongs to the newer load by then.
  const load = async (text: string) => {
    const id = ++lastLoad.current;
    setLoading(true);
    // A failure becomes an empty list, so the lines below also run then and the spinner ends.
    const found = await getData?.(text).catch(() => []);
    if (id !== lastLoad.current) return;
    setSuggestions(found ?? []);
    setLoading(false);
  };

  // Each call restarts the wait of 700 ms, so only the last text of a quick series is loaded.
  // Submitting goes through the same wait.
  const suggestFor = (text: string) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => load(text), 700);
  };

  // Searches for the first text once, on mounting. The cleanup reads the ref only when the screen
  // goes, so it stops whichever timer is pending at that time.
  useEffect(() => {
    if (firstText.length >= 2) suggestFor(firstText);
    return () => clearTimeout(timer.current);
  }, []);

  return { suggestions, isLoading, suggestFor };
}

/**
 * `suggestions` may shrink, so a long list scrolls within its card and leaves room for the row
 * with the typed text.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  field: { paddingHorizontal: 16, flexDirection: "row", alignItems: "center", gap: 12 },
  input: {
    ...fonts.regular,
    flex: 1,
    minHeight: 50,
    padding: 0,
    fontSize: 16,
    color: colors.text,
    outlineStyle: "solid",
    outlineWidth: 0,
  },
  suggestions: { flexShrink: 1 },
  row: { minHeight: 50, paddingVertical: 12, paddingHorizontal: 16, justifyContent: "center" },
});
