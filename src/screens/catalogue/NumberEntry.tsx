import type { ComponentProps } from "react";
import { FormNumberInput } from "@/kit/formControlsIndex";
import { SheetEntry } from "@/kit/sheets/SheetEntry";

type Input = ComponentProps<typeof FormNumberInput<{ value: number | null }, "value">>;

interface NumberEntryProps extends Pick<Input, "placeholder" | "emptyText" | "min" | "withSteps"> {
  value: number | null;
  /** Gets null for an empty field. If it gives a promise, the sheet stays until the number is kept. */
  onSave: (value: number | null) => unknown;
  closeModal: () => void;
}

/** The content of a sheet that asks for one number, which typing replaces. */
export const NumberEntry = ({ value, onSave, closeModal, ...input }: NumberEntryProps) => (
  <SheetEntry value={value} onSave={onSave} closeModal={closeModal}>
    {(field) => <FormNumberInput {...input} {...field} selectTextOnFocus />}
  </SheetEntry>
);
