import type { ComponentProps } from "react";
import { FormNumberInput } from "@/kit/formControlsIndex";
import { formatFormErrorsFromServer } from "@/kit/forms/setServerError";
import { SheetButtons } from "@/kit/sheets/SheetButtons";
import { useSheetForm } from "@/kit/sheets/useSheetForm";
import { strings } from "@/texts/strings";

type Input = ComponentProps<typeof FormNumberInput<{ number: number | null }, "number">>;

interface NumberEntryProps extends Pick<Input, "placeholder" | "emptyText" | "min" | "withSteps"> {
  value: number | null;
  /** Gets null for an empty field. If it gives a promise, the sheet stays until the number is kept. */
  onSave: (value: number | null) => unknown;
  closeModal: () => void;
}

/** The content of a sheet that asks for one number. */
export function NumberEntry({ value, onSave, closeModal, ...input }: NumberEntryProps) {
  const form = useSheetForm(
    { number: value },
    {
      closeModal,
      report: ({ number }) => onSave(number),
      // Whatever is refused, it is because of the number.
      formatErrors: (_, body) => ({ number: Object.values(formatFormErrorsFromServer({}, body))[0] }),
    },
  );

  return (
    <>
      <FormNumberInput
        {...input}
        name="number"
        control={form.control}
        autoFocus
        onSubmitEditing={form.accept}
        submitBehavior="submit"
      />
      <SheetButtons
        cancel={{ text: strings.buttons.cancel, onPress: closeModal }}
        accept={{ text: strings.buttons.save, onPress: form.accept, fetching: form.isSaving }}
      />
    </>
  );
}
