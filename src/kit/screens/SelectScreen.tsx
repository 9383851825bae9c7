import { FlashList } from "@shopify/flash-list";
import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useVisibleActionButtonByScrolling } from "@/core/hooks/useVisibleActionButtonByScrolling";
import type { ScreenProps } from "@/core/navigation";
import { strings } from "@/texts/strings";
import { colors } from "@/theme/palettes";
import { CustomText } from "../basics/CustomText";
import { type Choice, choiceTitle } from "../fields/choiceTitle";
import { KeyboardSpacer } from "../fields/KeyboardSpacer";
import { RadioButtonLine } from "../fields/RadioButtonLine";
import { ActionButton } from "../lists/ActionButton";
import { SearchField } from "../lists/SearchField";
import { InputModal, type InputModalData } from "../sheets/InputModal";
import type { SheetHandle } from "../sheets/withAnimation";

interface Params {
  collection: readonly Choice[];
  currentItemId?: unknown;
  acceptFunction?(item: Choice): void;
  /** Creates a record with a typed name. */
  addAcceptFunction?: (name: string) => Promise<Choice>;
  withoutSearch?: boolean;
  title?: string;
}

declare module "@/core/navigation" {
  interface Routes {
    Select: Params;
  }
}

/** A press on a record chooses it and goes back. */
export function SelectScreen({ navigation, route }: ScreenProps<"Select">) {
  const { collection = [], currentItemId, acceptFunction, addAcceptFunction, withoutSearch = false } = route.params;
  const [searchText, setSearchText] = useState("");
  const [choices, setChoices] = useState(collection);
  const [isButtonVisible, onScroll] = useVisibleActionButtonByScrolling();
  const nameSheet = useRef<SheetHandle<InputModalData>>(null);

  const shown = withoutSearch ? choices : search(choices, searchText);

  const choose = (choice: Choice) => {
    // A second tap must not go back twice.
    if (!navigation.isFocused()) return;
    acceptFunction?.(choice);
    navigation.goBack();
  };

  const askForName = () =>
    nameSheet.current?.show({
      labelText: strings.texts.enterValueTitle,
      acceptButtonText: strings.buttons.add,
      onSubmit: async (name) => {
        const added = await addAcceptFunction?.(name);
        if (added) setChoices((now) => [added, ...now]);
      },
    });

  return (
    <View style={styles.screen}>
      {!withoutSearch && (
        <SearchField searchText={searchText} onChangeText={setSearchText} onClearText={() => setSearchText("")} />
      )}
      <View style={styles.list}>
        {addAcceptFunction && isButtonVisible && <ActionButton label={strings.buttons.add} onPress={askForName} />}
        <FlashList
          data={shown}
          // Two rows above the chosen one stay visible, so that it doesn't look like the first.
          initialScrollIndex={Math.max(0, collection.findIndex(({ id }) => id === currentItemId) - 2)}
          extraData={currentItemId}
          keyExtractor={({ id }, index) => String(id ?? index)}
          renderItem={({ item }) => (
            <RadioButtonLine
              value={item.id === currentItemId}
              label={choiceTitle(item)}
              description={item.description ?? undefined}
              onChange={() => choose(item)}
            />
          )}
          ListEmptyComponent={withoutSearch ? null : NoResults}
          maintainVisibleContentPosition={{ disabled: true }}
          keyboardShouldPersistTaps="handled"
          onScroll={onScroll}
          contentContainerStyle={addAcceptFunction && styles.roomForButton}
        />
      </View>
      <KeyboardSpacer />
      <InputModal ref={nameSheet} />
    </View>
  );
}

const NoResults = () => (
  <CustomText color="secondaryText" style={styles.noResults}>
    {strings.noResults}
  </CustomText>
);

function search(choices: readonly Choice[], text: string) {
  if (text.length < 2) return choices;
  const wanted = text.toLowerCase();
  return choices.filter((choice) => choiceTitle(choice).toLowerCase().includes(wanted));
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.screenBackground },
  list: { flex: 1 },
  roomForButton: { paddingBottom: 96 },
  noResults: { padding: 16 },
});
