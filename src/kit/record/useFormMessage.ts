import { use } from "react";
import { type FieldError, get, useFormState } from "react-hook-form";
import { RecordFormContext } from "./RecordForm";

/** What the server says against a part of a `RecordForm` that isn't typed. */
export function useFormMessage(name: string): string | undefined {
  const { errors } = useFormState({ control: use(RecordFormContext)?.control, name, exact: true });
  return (get(errors, name) as FieldError | undefined)?.message;
}
