import type { RequestFailure } from "@/core/requests/requests";
import { strings } from "@/texts/strings";
import { FormInput } from "../forms/FormInput";
import { SheetEntry } from "./SheetEntry";
import { type InSheet, withAnimation } from "./withAnimation";

export interface InputModalData {
  /** What the field holds at first. */
  inputValue?: string;
  /** What the server has said against that. */
  refusal?: RequestFailure;
  labelText?: string;
  acceptButtonText?: string;
  /** Gets the text, empty or not, and `meta` as it was given. If it gives a promise, the sheet stays until the text is kept. */
  onSubmit: (text: string, meta: never) => unknown;
  meta?: unknown;
  acceptWithoutClose?: boolean;
}

/** Asks for one text. */
const Input = ({ data, closeModal }: InSheet<InputModalData>) => (
  <SheetEntry
    value={data.inputValue ?? ""}
    refusal={data.refusal}
    onSave={(text) => data.onSubmit(text, data.meta as never)}
    acceptText={data.acceptButtonText}
    closeModal={closeModal}
    staysOpen={data.acceptWithoutClose}
  >
    {(field) => <FormInput {...field} placeholder={data.labelText} />}
  </SheetEntry>
);

export const InputModal = withAnimation(Input, ({ data }) => data.acceptButtonText ?? strings.spoken.edit);
