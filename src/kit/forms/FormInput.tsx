import type { Ref } from "react";
import {
  type Control,
  type ControllerRenderProps,
  type FieldPath,
  type FieldValues,
  useController,
} from "react-hook-form";
import type { TextInput } from "react-native";
import { CustomAnimatedInput, type CustomAnimatedInputProps } from "../fields/CustomAnimatedInput";
import { addNoEmptyValidator, type FieldRules } from "./addNoEmptyValidator";

interface FormInputProps<Values extends FieldValues, Name extends FieldPath<Values>>
  extends Omit<CustomAnimatedInputProps, "value" | "onChangeText"> {
  name: Name;
  control: Control<Values>;
  validateRules?: FieldRules<Values, Name>;
  /** Replaces storing the text. A masked field also passes the digits. */
  onChangeText?: (field: ControllerRenderProps<Values, Name>) => (text: string, digits?: string) => void;
}

/** A text field bound to a form. `error` is shown instead of the form's own. */
export function FormInput<Values extends FieldValues, Name extends FieldPath<Values>>({
  name,
  control,
  validateRules,
  required,
  error,
  onChangeText,
  onBlur,
  inputRef,
  ...props
}: FormInputProps<Values, Name>) {
  const { field, fieldState } = useController({
    name,
    control,
    defaultValue: "" as ControllerRenderProps<Values, Name>["value"],
    rules: required ? addNoEmptyValidator(validateRules) : validateRules,
  });

  return (
    <CustomAnimatedInput
      {...props}
      // The form needs the input's ref, too, to focus the first invalid field.
      inputRef={(input: TextInput | null) => {
        field.ref(input);
        give(inputRef, input);
      }}
      value={String(field.value ?? "")}
      required={required}
      error={error || fieldState.error?.message}
      onChangeText={onChangeText ? onChangeText(field) : (text) => field.onChange(text)}
      onBlur={(event) => {
        field.onBlur();
        onBlur?.(event);
      }}
    />
  );
}

function give(ref: Ref<TextInput> | undefined, input: TextInput | null) {
  if (typeof ref === "function") ref(input);
  else if (ref) ref.current = input;
}
