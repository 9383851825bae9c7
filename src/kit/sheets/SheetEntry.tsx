import { type ReactNode, useEffect } from "react";
import type { Control } from "react-hook-form";
import type { RequestFailure } from "@/core/requests/requests";
import { strings } from "@/texts/strings";
import { formatFormErrorsFromServer, setServerError } from "../forms/setServerError";
import { SheetButtons } from "./SheetButtons";
import { useSheetForm } from "./useSheetForm";

interface SheetEntryProps<Value> {
  value: Value;
  /** What the server has said against it before. */
  refusal?: RequestFailure;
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
  refusal,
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
      formatErrors: toOnlyField,
    },
  );
  useEffect(() => {
    if (refusal) setServerError({}, form.setError, refusal, toOnlyField);
  }, []);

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

/** Whatever is refused, it is because of the only field. */
const toOnlyField: typeof formatFormErrorsFromServer = (_, body) => ({
  value: Object.values(formatFormErrorsFromServer({}, body))[0],
});
