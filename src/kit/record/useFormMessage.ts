import { use } from "react";
import { type FieldError, get, useFormState } from "react-hook-form";
import { RecordFormContext } from "./RecordForm";

/** The server's error for a part of a `RecordForm` that has no input. */
export function useFormMessage(name: string): string | undefined {
  const { errors } = useFormState({ control: use(RecordFormContext)?.control, name, exact: true });
  return (get(errors, name) as FieldError | undefined)?.message;
}
