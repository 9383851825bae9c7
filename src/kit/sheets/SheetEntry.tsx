import type { ReactNode } from "react";
import type { Control } from "react-hook-form";
import { strings } from "@/texts/strings";
import { formatFormErrorsFromServer } from "../forms/setServerError";
import { SheetButtons } from "./SheetButtons";
import { useSheetForm } from "./useSheetForm";

interface SheetEntryProps<Value> {
  value: Value;
  /** If it gives a promise, the sheet stays until the value is kept. */
  onSave: (value: Value) => unknown;
  closeModal: () => void;
  acceptText?: string;
  /** Also when the value is kept. */
  staysOpen?: boolean;
  /** Draws the field with what it is given. */
  children: (field: EntryField<Value>) => ReactNode;
}

interface EntryField<Value> {
  name: "value";
  control: Control<{ value: Value }>;
  autoFocus: true;
  onSubmitEditing: () => void;
  /** The keyboard closes with the sheet. */
  submitBehavior: "submit";
}

/** The content of a sheet that asks for one thing. */
export function SheetEntry<Value>({
  value,
  onSave,
  closeModal,
  acceptText = strings.buttons.save,
  staysOpen = false,
  children,
}: SheetEntryProps<Value>) {
  const form = useSheetForm<{ value: Value }>(
    { value },
    {
      closeModal: staysOpen ? () => undefined : closeModal,
      report: (entered) => onSave(entered.value),
      // Whatever is refused, it is because of the only field.
      formatErrors: (_, body) => ({ value: Object.values(formatFormErrorsFromServer({}, body))[0] }),
    },
  );

  return (
    <>
      {children({
        name: "value",
        control: form.control,
        autoFocus: true,
        onSubmitEditing: form.accept,
        submitBehavior: "submit",
      })}
      <SheetButtons
        cancel={{ text: strings.buttons.cancel, onPress: closeModal }}
        accept={{ text: acceptText, onPress: form.accept, fetching: form.isSaving }}
      />
    </>
  );
}
