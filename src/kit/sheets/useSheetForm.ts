import type { FieldValues } from "react-hook-form";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import { useToastsAtTop } from "@/core/notices/useToastsAtTop";
import { keyboard } from "@/platform/keyboard";
import { type Saving, useRecordForm } from "../record/useRecordForm";

interface Report<Values> extends Pick<Saving<Values, unknown>, "formatErrors"> {
  closeModal: () => void;
  /** Gets the values, and whether to delete them. If this returns a promise, the sheet stays until it is fulfilled. */
  report: (values: Values, isRemoved: boolean) => unknown;
}

/** The form of a sheet, for `SheetForm`. After a refusal the sheet stays open, with the errors under its fields. */
export function useSheetForm<Values extends FieldValues>(
  values: Values,
  { closeModal, report, formatErrors }: Report<Values>,
) {
  const [isRemoving, runOnce] = useRunOnce();
  // At the bottom, toasts would cover the refused fields.
  useToastsAtTop();
  const { control, save, setValue, setError, isSaving } = useRecordForm<Values, unknown>(values, {
    send: async (_, entered) => {
      const reported = report(entered, false);
      // The keyboard is of no use for fields that are locked until the answer.
      if (reported instanceof Promise) keyboard.hide();
      return reported;
    },
    always: true,
    onSaved: closeModal,
    toast: null,
    formatErrors,
  });

  /** Passes the original values, and doesn't validate what was typed. */
  const remove = () =>
    runOnce(async () => {
      await report(values, true);
      closeModal();
    });

  return { control, setValue, setError, isSaving: isSaving || isRemoving, accept: () => void save(), remove };
}
