import { navigate } from "@/core/navigation";
import { strings } from "@/texts/strings";
import { type Choice, choiceTitle } from "./choiceTitle";
import { PickerField } from "./PickerField";

export interface SelectRowProps<Item extends Choice> {
  collection: readonly Item[];
  currentItemId?: unknown;
  /** Over the choice. */
  placeholder?: string;
  required?: boolean;
  screenTitle?: string;
  /** The route that offers the choices. */
  screen?: "Select";
  withoutSearch?: boolean;
  onChange?: (item: Item) => void;
  error?: string;
  disabled?: boolean;
  fontSize?: number;
}

/** A field that takes one of many records from a screen of its own. */
export function SelectRow<Item extends Choice>({
  collection,
  currentItemId,
  placeholder = "",
  required = false,
  screenTitle,
  screen = "Select",
  withoutSearch,
  onChange,
  error,
  disabled,
  fontSize,
}: SelectRowProps<Item>) {
  const chosen = collection.find(({ id }) => id === currentItemId);

  const open = () =>
    navigate(screen, { currentItemId, title: screenTitle, collection, acceptFunction: onChange, withoutSearch });

  return (
    <PickerField
      label={required ? `${placeholder}*` : placeholder}
      value={chosen && choiceTitle(chosen)}
      placeholder={strings.noChoiceMade}
      icon="chevron-right"
      error={error}
      disabled={disabled}
      fontSize={fontSize}
      onPress={open}
    />
  );
}
