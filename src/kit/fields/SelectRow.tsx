/*
 * Shows the chosen record in a field and opens a selection screen when it is pressed. The record
 * is looked up by id in `collection`, and the same collection goes to the screen, whose result is
 * handed to `onChange`. The caller keeps the choice and passes it back as `currentItemId`.
 */
import type { Ref } from "react";
import { SelectScreen } from "@/kit/screens/SelectScreen";
import { useChoiceScreen } from "@/kit/screens/useChoiceScreen";
import { strings } from "@/texts/strings";
import { type Choice, choiceTitle } from "./choiceTitle";
import { PickerField } from "./PickerField";
import type { Focusable } from "./useFocusable";

export interface SelectRowProps<Item extends Choice> {
  ref?: Ref<Focusable>;
  collection: readonly Item[];
  /**
   * Compared strictly with each `id`, so a number kept as text finds no record.
   */
  currentItemId?: unknown;
  /** The label above the choice. */
  placeholder?: string;
  required?: boolean;
  screenTitle?: string;
  withoutSearch?: boolean;
  onChange?: (item: Item) => void;
  error?: string;
  disabled?: boolean;
  fontSize?: number;
}

/** A field for one of many records, which is chosen on a separate screen. */
export function SelectRow<Item extends Choice>({
  ref,
  collection,
  currentItemId,
  placeholder = "",
  required = false,
  screenTitle,
  withoutSearch,
  onChange,
  error,
  disabled,
  fontSize,
}: SelectRowProps<Item>) {
  // Undefined if nothing is chosen or the record is not in the collection; the field then shows
  // its placeholder.
  const chosen = collection.find(({ id }) => id === currentItemId);

  // Gives a function that opens the screen and an element that has to be rendered beside the
  // field.
  const [open, screen] = useChoiceScreen("Select", SelectScreen, screenTitle, {
    currentItemId,
    title: screenTitle,
    collection,
    acceptFunction: onChange,
    withoutSearch,
  });

  return (
    <>
      <PickerField
        ref={ref}
        label={required ? `${placeholder}*` : placeholder}
        value={chosen && choiceTitle(chosen)}
        placeholder={strings.noChoiceMade}
        icon="chevron-right"
        error={error}
        disabled={disabled}
        fontSize={fontSize}
        onPress={open}
      />
      {screen}
    </>
  );
}
