import dayjs from "dayjs";
import { useState } from "react";
import type { FieldPath, FieldValues } from "react-hook-form";
import { SingleDatePicker, type SingleDatePickerProps } from "../fields/SingleDatePicker";
import { type InForm, useFormField } from "./useFormField";

interface FormSingleDatePickerProps<Values extends FieldValues, Name extends FieldPath<Values>>
  extends InForm<Values, Name>,
    Omit<SingleDatePickerProps, "value" | "onChange"> {
  /** Replaces storing the picked day. */
  onChange?: SingleDatePickerProps["onChange"];
}

/** Changes only the day of a date and time, so that a `FormSingleTimePicker` can share the field. */
export function FormSingleDatePicker<Values extends FieldValues, Name extends FieldPath<Values>>({
  name,
  control,
  onChange,
  ...props
}: FormSingleDatePickerProps<Values, Name>) {
  const [now] = useState(() => dayjs().toISOString());
  const { field, ref, error } = useFormField({ name, control }, { ...props, defaultValue: now });

  const store = (picked: string) => {
    const time = dayjs(field.value || now);
    field.onChange(dayjs(picked).hour(time.hour()).minute(time.minute()).toISOString());
  };

  return <SingleDatePicker {...props} ref={ref} value={field.value} error={error} onChange={onChange ?? store} />;
}
