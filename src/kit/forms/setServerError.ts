import type { FieldValues, UseFormSetError } from "react-hook-form";
import type { RequestFailure } from "@/core/requests/requests";

/** The part of a form's values that decides where an error belongs. */
interface FormValues {
  fields_values?: FieldValue[] | null;
  default_address?: { fields_values?: FieldValue[] | null } | null;
}

interface FieldValue {
  field_id?: number | string | null;
}

/** Shows the server's errors under the form's fields. The form has to clear them before the next save. */
export function setServerError<Values extends FieldValues>(
  values: FormValues,
  setError: UseFormSetError<Values>,
  { response }: RequestFailure,
  format = formatFormErrorsFromServer,
) {
  // A server that is down may answer with an HTML page.
  const body = response?.data;
  if (typeof body !== "object" || body === null || Array.isArray(body)) return;
  setFormattedErrors(setError, format(values, body as Record<string, unknown>));
}

export function setFormattedErrors<Values extends FieldValues>(
  setError: UseFormSetError<Values>,
  errors: Record<string, string | undefined>,
) {
  for (const [path, message] of Object.entries(errors)) {
    setError(path as Parameters<typeof setError>[0], { type: "custom", message });
  }
}

/** The first message of each field by its path in the form. */
export function formatFormErrorsFromServer(values: FormValues, body: Record<string, unknown>) {
  const errors: Record<string, string | undefined> = {};
  for (const [key, messages] of Object.entries(body)) {
    const id = tryGetFieldId(key);
    for (const path of id ? pathsOfField(values, id) : [key]) errors[path] = firstOf(messages);
  }
  return errors;
}

/** The store's own fields are named by their id: "field_12". */
export function tryGetFieldId(key: string): number | undefined {
  const id = Number(key.match(/field_(.*)/s)?.[1]);
  return Number.isNaN(id) ? undefined : id;
}

function pathsOfField(values: FormValues, id: number): string[] {
  const lists = {
    fields_values: values.fields_values,
    "default_address.fields_values": values.default_address?.fields_values,
  };
  return Object.entries(lists).flatMap(([path, list]) => {
    const place = list?.findIndex(({ field_id }) => Number(field_id) === id) ?? -1;
    return place < 0 ? [] : [`${path}.${place}.value`];
  });
}

const firstOf = (messages: unknown): string | undefined =>
  Array.isArray(messages) ? firstOf(messages[0]) : typeof messages === "string" ? messages : undefined;
