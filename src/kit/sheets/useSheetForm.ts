import type { FieldValues } from "react-hook-form";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import { useToastsAtTop } from "@/core/notices/useToastsAtTop";
import { type Saving, useRecordForm } from "../record/useRecordForm";

interface Report<Values> extends Pick<Saving<Values, unknown>, "formatErrors"> {
  closeModal: () => void;
  /** Gets what was entered, and whether it is to be deleted. If that gives a promise, the sheet stays until it is kept. */
  report: (values: Values, isRemoved: boolean) => unknown;
}

/** The form of a sheet that hands over what was entered. What is refused stays there, with the messages under its fields. */
export function useSheetForm<Values extends FieldValues>(
  values: Values,
  { closeModal, report, formatErrors }: Report<Values>,
) {
  const [isRemoving, runOnce] = useRunOnce();
  // They would lie over what was refused.
  useToastsAtTop();
  const { control, save, setValue, setError, isSaving } = useRecordForm<Values, unknown>(values, {
    send: async (_, entered) => report(entered, false),
    always: true,
    onSaved: closeModal,
    toast: null,
    formatErrors,
  });

  /** What was typed needn't be right for that. */
  const remove = () =>
    runOnce(async () => {
      await report(values, true);
      closeModal();
    });

  return { control, setValue, setError, isSaving: isSaving || isRemoving, accept: () => void save(), remove };
}
