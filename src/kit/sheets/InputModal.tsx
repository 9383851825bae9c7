import { useForm } from "react-hook-form";
import { strings } from "@/texts/strings";
import { FormInput } from "../forms/FormInput";
import { SheetButtons } from "./SheetButtons";
import { type InSheet, withAnimation } from "./withAnimation";

export interface InputModalData {
  /** What the field holds at first. */
  inputValue?: string;
  labelText?: string;
  acceptButtonText?: string;
  /** Gets the text, empty or not, and `meta` as it was given. */
  onSubmit: (text: string, meta: never) => void;
  meta?: unknown;
  acceptWithoutClose?: boolean;
}

/** Asks for one text. */
function Input({ data, closeModal }: InSheet<InputModalData>) {
  const {
    inputValue = "",
    labelText,
    acceptButtonText = strings.buttons.save,
    onSubmit,
    meta,
    acceptWithoutClose,
  } = data;
  const { control, handleSubmit } = useForm({ defaultValues: { input: inputValue } });

  const accept = handleSubmit(({ input }) => {
    onSubmit(input, meta as never);
    if (!acceptWithoutClose) closeModal();
  });

  return (
    <>
      <FormInput
        name="input"
        control={control}
        placeholder={labelText}
        autoFocus
        onSubmitEditing={() => accept()}
        // The keyboard closes with the sheet.
        submitBehavior="submit"
      />
      <SheetButtons
        cancel={{ text: strings.buttons.cancel, onPress: closeModal }}
        accept={{ text: acceptButtonText, onPress: () => accept() }}
      />
    </>
  );
}

export const InputModal = withAnimation(Input, ({ data }) => data.acceptButtonText ?? strings.spoken.edit);
