import dayjs from "dayjs";
import { useState } from "react";
import type { FieldPath, FieldValues } from "react-hook-form";
import { SingleTimePicker, type SingleTimePickerProps } from "../fields/SingleTimePicker";
import { type InForm, useFormField } from "./useFormField";

interface FormSingleTimePickerProps<Values extends FieldValues, Name extends FieldPath<Values>>
  extends InForm<Values, Name>,
    Omit<SingleTimePickerProps, "value" | "onChange"> {
  /** Replaces storing the picked time. */
  onChange?: SingleTimePickerProps["onChange"];
}

/** Changes only the hours and minutes of a date and time, so that a `FormSingleDatePicker` can share the field. */
export function FormSingleTimePicker<Values extends FieldValues, Name extends FieldPath<Values>>({
  name,
  control,
  onChange,
  ...props
}: FormSingleTimePickerProps<Values, Name>) {
  const [now] = useState(() => dayjs().toISOString());
  const { field, ref, error } = useFormField({ name, control }, { ...props, defaultValue: now });

  const store = (picked: string) => {
    const time = dayjs(picked);
    field.onChange(
      dayjs(field.value || now)
        .hour(time.hour())
        .minute(time.minute())
        .toISOString(),
    );
  };

  return <SingleTimePicker {...props} ref={ref} value={field.value} error={error} onChange={onChange ?? store} />;
}
