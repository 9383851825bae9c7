import type { RequestFailure } from "@/core/requests/requests";
import { strings } from "@/texts/strings";
import { FormInput } from "../forms/FormInput";
import { SheetEntry } from "./SheetEntry";
import { type InSheet, withAnimation } from "./withAnimation";

export interface InputModalData {
  /** The field's first text. */
  inputValue?: string;
  /** The server's refusal of that text, shown as the field's error. */
  refusal?: RequestFailure;
  labelText?: string;
  acceptButtonText?: string;
  /** Gets the text, maybe empty, and `meta`. If this returns a promise, the sheet stays until it is fulfilled. */
  onSubmit: (text: string, meta: never) => unknown;
  meta?: unknown;
  acceptWithoutClose?: boolean;
  /** Doesn't call `onSubmit` for an unchanged text. */
  skipsUnchanged?: boolean;
}

/** The content of a sheet that asks for one text. */
const Input = ({ data, closeModal }: InSheet<InputModalData>) => (
  <SheetEntry
    value={data.inputValue ?? ""}
    refusal={data.refusal}
    onSave={(text) => data.onSubmit(text, data.meta as never)}
    skipsUnchanged={data.skipsUnchanged}
    acceptText={data.acceptButtonText}
    closeModal={closeModal}
    staysOpen={data.acceptWithoutClose}
  >
    {(field) => <FormInput {...field} placeholder={data.labelText} />}
  </SheetEntry>
);

export const InputModal = withAnimation(Input, ({ data }) => data.acceptButtonText ?? strings.spoken.edit);
