import type { ComponentProps } from "react";
import { FormNumberInput } from "@/kit/formControlsIndex";
import { SheetEntry } from "@/kit/sheets/SheetEntry";

type Input = ComponentProps<typeof FormNumberInput<{ value: number | null }, "value">>;

interface NumberEntryProps extends Pick<Input, "placeholder" | "emptyText" | "min" | "withSteps"> {
  value: number | null;
  /**
   * Gets null for an empty field. Isn't called for an unchanged number. If it returns a promise, the sheet stays open until
   * that is fulfilled.
   */
  onSave: (value: number | null) => unknown;
  closeModal: () => void;
}

/** The content of a sheet that asks for one number. The old one is selected, so that typing replaces it. */
export const NumberEntry = ({ value, onSave, closeModal, ...input }: NumberEntryProps) => (
  <SheetEntry value={value} onSave={onSave} skipsUnchanged closeModal={closeModal}>
    {(field) => <FormNumberInput {...input} {...field} selectTextOnFocus />}
  </SheetEntry>
);
