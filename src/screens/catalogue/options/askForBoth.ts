import type { InputModalData } from "@/kit/sheets/InputModal";
import { strings } from "@/texts/strings";
import type { Named } from "./useChosen";

const { texts, buttons } = strings;

interface Creation {
  create: (title: string) => Promise<Named>;
  createValue: (id: number) => (title: string) => Promise<unknown>;
}

/** Asks for the name of a new option or property and then, in the same sheet, for its first value. */
export const askForBoth = (
  show: (data: InputModalData) => void,
  labelText: string,
  { create, createValue }: Creation,
) =>
  show({
    labelText,
    acceptButtonText: buttons.next,
    acceptWithoutClose: true,
    onSubmit: (title) => {
      // If only the value was refused, only the value is sent again.
      let created: Named | undefined;
      show({
        labelText: texts.enterValueTitle,
        acceptButtonText: buttons.create,
        onSubmit: async (value) => {
          created ??= await create(title);
          await createValue(created.id)(value);
        },
      });
    },
  });
