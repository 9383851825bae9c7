import { use } from "react";
import { useController } from "react-hook-form";
import { RecordFormContext } from "./RecordForm";

export interface InCard<Value> {
  /** The form's field. */
  name: string;
  /** Replaces the form's value. */
  value?: Value | null;
  onChange?: (value: Value) => void;
  /** The whole card is in edit mode. */
  editMode?: boolean;
}

/** Binds an input of a card to the `RecordForm` around it. */
export function useCardInput<Value>({ name, value, onChange, editMode = false }: InCard<Value>) {
  const form = use(RecordFormContext);
  const { field, fieldState } = useController({ name, control: form?.control });
  const isOpen = form?.openFields.includes(name) ?? false;

  return {
    ref: field.ref,
    value: (value === undefined ? field.value : value) as Value | null | undefined,
    error: fieldState.error?.message,
    isOpen,
    isEditable: editMode || isOpen,
    /** Opens only this field for editing. */
    open: () => form?.open(name),
    save: () => form?.save(),
    change: (next: Value) => {
      field.onChange(next);
      onChange?.(next);
    },
  };
}

export type CardInput = Pick<ReturnType<typeof useCardInput>, "error" | "isOpen" | "isEditable" | "open">;
