import type { FieldPath, FieldValues } from "react-hook-form";
import { type Segment, SegmentButton, type SegmentKey } from "../fields/SegmentButton";
import { type InForm, useFormField } from "./useFormField";

interface FormSegmentButtonProps<Values extends FieldValues, Name extends FieldPath<Values>, Key extends SegmentKey>
  extends InForm<Values, Name> {
  /** A segment's own `onPress` replaces storing its key. */
  segments?: readonly (Omit<Segment<Key>, "onPress"> & Partial<Segment<Key>>)[];
  fullWidth?: boolean;
  /** What it chooses, for screen readers. */
  label: string;
}

export function FormSegmentButton<Values extends FieldValues, Name extends FieldPath<Values>, Key extends SegmentKey>({
  name,
  control,
  segments = [],
  fullWidth,
  label,
}: FormSegmentButtonProps<Values, Name, Key>) {
  const { field } = useFormField({ name, control });
  return (
    <SegmentButton
      name={label}
      segments={segments.map((segment) => ({ ...segment, onPress: segment.onPress ?? field.onChange }))}
      activeKey={(segments.find(({ key }) => key === field.value) ?? segments[0])?.key}
      fullWidth={fullWidth}
    />
  );
}
