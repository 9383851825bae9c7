import { UNPROCCESABLE_ENTITY } from "@/core/requests/httpStatus";
import type { RequestFailure } from "@/core/requests/requests";
import type { InputModalData } from "@/kit/sheets/InputModal";
import { strings } from "@/texts/strings";
import type { Named } from "./useChosen";

const { texts, buttons } = strings;

export interface Creation {
  /** The label of the field for the name. */
  labelText: string;
  create: (title: string) => Promise<Named>;
  createValue: (id: number) => (title: string) => Promise<unknown>;
}

/** Asks for the name of a new option or property and then, in the same sheet, for its first value. */
export function askForBoth(show: (data: InputModalData) => void, { labelText, create, createValue }: Creation) {
  const askForName = (name = "", value = "", refusal?: RequestFailure) =>
    show({
      labelText,
      inputValue: name,
      refusal,
      acceptButtonText: buttons.next,
      acceptWithoutClose: true,
      onSubmit: (title) => askForValue(title, value),
    });

  const askForValue = (title: string, typed: string) => {
    // If only the value was refused, only the value is sent again.
    let created: Named | undefined;
    show({
      labelText: texts.enterValueTitle,
      inputValue: typed,
      acceptButtonText: buttons.create,
      onSubmit: async (value) => {
        try {
          created ??= await create(title);
        } catch (failure) {
          if ((failure as RequestFailure).response?.status !== UNPROCCESABLE_ENTITY) throw failure;
          return askForName(title, value, failure as RequestFailure);
        }
        await createValue(created.id)(value);
      },
    });
  };

  askForName();
}
