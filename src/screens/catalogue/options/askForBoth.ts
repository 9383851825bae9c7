import type { InputModalData } from "@/kit/sheets/InputModal";
import { strings } from "@/texts/strings";

const { texts, buttons } = strings;

/** Asks for the name of a new option or property and then, in the same sheet, for its first value. */
export const askForBoth = (
  show: (data: InputModalData) => void,
  label: string,
  create: (title: string, value: string) => void,
) =>
  show({
    labelText: label,
    acceptButtonText: buttons.next,
    acceptWithoutClose: true,
    onSubmit: (title) =>
      show({
        labelText: texts.enterValueTitle,
        acceptButtonText: buttons.create,
        onSubmit: (value) => create(title, value),
      }),
  });
