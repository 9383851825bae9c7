/*
 * Shows the chosen option's title in a field and opens a list of the options when it is pressed.
 * The choice belongs to the caller: `value` is matched against one field of the options, and a
 * different choice is reported as the whole option, not as its value.
 */
import { type Ref, useRef } from "react";
import { strings } from "@/texts/strings";
import { type ListOption, ListOverlay } from "../sheets/ListOverlay";
import type { SheetHandle } from "../sheets/withAnimation";
import { PickerField } from "./PickerField";
import type { Focusable } from "./useFocusable";

export interface SelectProps<Option extends ListOption> {
  ref?: Ref<Focusable>;
  /**
   * Compared strictly with the option's field, so "1" does not match 1.
   */
  value?: unknown;
  options?: readonly Option[];
  /** The field of an option that `value` is compared with. */
  valueName?: keyof Option;
  /**
   * The field adds a star to it if a choice is required; the sheet gets it without one.
   */
  label?: string;
  required?: boolean;
  error?: string;
  /** Called only if another option was chosen. */
  onChange?: (option: Option) => void;
  fontSize?: number;
  editable?: boolean;
}

/** A field that takes one of a few options from a sheet. */
export function Select<Option extends ListOption>({
  ref,
  value,
  options = [],
  valueName = "id",
  label = "",
  required = false,
  error,
  onChange,
  fontSize = 17,
  editable = true,
}: SelectProps<Option>) {
  const sheet = useRef<SheetHandle<undefined>>(null);
  // The first match wins. Without a match the field shows its placeholder and no option is passed
  // as selected.
  const selected = options.find((option) => option[valueName] === value);

  return (
    <>
      <PickerField
        ref={ref}
        label={required ? `${label} *` : label}
        value={selected?.title}
        placeholder={strings.noChoiceMade}
        icon="caret-down-16px"
        error={error}
        disabled={!editable}
        fontSize={fontSize}
        onPress={() => sheet.current?.show()}
      />
      <ListOverlay
        ref={sheet}
        label={label}
        options={options}
        selected={selected}
        onSelect={(option) => option[valueName] !== value && onChange?.(option)}
        fontSize={fontSize}
      />
    </>
  );
}
