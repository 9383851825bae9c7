import { useRef } from "react";
import type { FieldValues } from "react-hook-form";
import { useRunOnce } from "@/core/hooks/useRunOnce";
import { useToastsAtTop } from "@/core/notices/useToastsAtTop";
import { keyboard } from "@/platform/keyboard";
import { type Saving, useRecordForm } from "../record/useRecordForm";

interface Report<Values> extends Pick<Saving<Values, unknown>, "formatErrors"> {
  closeModal: () => void;
  /**
   * Gets the values, whether to delete them, and the values of earlier saves that failed: the server may have stored them
   * nevertheless. If this returns a promise, the sheet stays until it is fulfilled.
   */
  report: (values: Values, isRemoved: boolean, tried: readonly Values[]) => unknown;
}

/** The form of a sheet, for `SheetForm`. After a refusal the sheet stays open, with the errors under its fields. */
export function useSheetForm<Values extends FieldValues>(
  values: Values,
  { closeModal, report, formatErrors }: Report<Values>,
) {
  const [isRemoving, runOnce] = useRunOnce();
  const tried = useRef<readonly Values[]>([]);
  // At the bottom, toasts would cover the refused fields.
  useToastsAtTop();
  const { control, save, setValue, setError, isSaving } = useRecordForm<Values, unknown>(values, {
    send: async (_, entered) => {
      const reported = report(entered, false, tried.current);
      tried.current = [...tried.current, entered];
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
      await report(values, true, tried.current);
      closeModal();
    });

  return { control, setValue, setError, isSaving: isSaving || isRemoving, accept: () => void save(), remove };
}
