import { type ReactNode, useEffect } from "react";
import type { Control } from "react-hook-form";
import type { RequestFailure } from "@/core/requests/requests";
import { formatFormErrorsFromServer, setServerError } from "../forms/setServerError";
import { SheetForm } from "./SheetForm";
import { useSheetForm } from "./useSheetForm";

interface SheetEntryProps<Value> {
  value: Value;
  /** The server's refusal of `value`, shown as the field's error. */
  refusal?: RequestFailure;
  /** If this returns a promise, the sheet stays until it is fulfilled. */
  onSave: (value: Value) => unknown;
  /** Doesn't call `onSave` for an unchanged value, which would overwrite a colleague's newer one. */
  skipsUnchanged?: boolean;
  closeModal: () => void;
  acceptText?: string;
  /** Saving doesn't close the sheet. */
  staysOpen?: boolean;
  /** Renders the field with these props. */
  children: (field: EntryField<Value>) => ReactNode;
}

interface EntryField<Value> {
  name: "value";
  control: Control<{ value: Value }>;
  autoFocus: true;
  onSubmitEditing: () => void;
  /** The Enter key leaves the keyboard open: it closes with the sheet. */
  submitBehavior: "submit";
}

/** The content of a sheet that asks for one thing. */
export function SheetEntry<Value>({
  value,
  refusal,
  onSave,
  skipsUnchanged = false,
  closeModal,
  acceptText,
  staysOpen = false,
  children,
}: SheetEntryProps<Value>) {
  const form = useSheetForm<{ value: Value }>(
    { value },
    {
      closeModal: staysOpen ? () => undefined : closeModal,
      report: (entered, _, tried) => {
        const isUnchanged = [{ value }, ...tried].every((one) => one.value === entered.value);
        return skipsUnchanged && isUnchanged ? undefined : onSave(entered.value);
      },
      formatErrors: toOnlyField,
    },
  );
  useEffect(() => {
    if (refusal) setServerError({}, form.setError, refusal, toOnlyField);
  }, []);

  return (
    <SheetForm form={form} acceptText={acceptText} closeModal={closeModal}>
      {children({
        name: "value",
        control: form.control,
        autoFocus: true,
        onSubmitEditing: form.accept,
        submitBehavior: "submit",
      })}
    </SheetForm>
  );
}

/** Every refusal is shown at the only field. */
const toOnlyField: typeof formatFormErrorsFromServer = (_, body) => ({
  value: Object.values(formatFormErrorsFromServer({}, body))[0],
});
