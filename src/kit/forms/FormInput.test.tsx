import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { type UseFormReturn, useForm } from "react-hook-form";
import { strings } from "@/texts/strings";
import { phoneInternationalFormat, phoneInternationalMask } from "../fields/inputMasks";
import { FormInput } from "./FormInput";

interface Values {
  field: string;
}

let form: UseFormReturn<Values>;

function Form(props: Partial<Parameters<typeof FormInput<Values, "field">>[0]>) {
  const current = useForm<Values>();
  exposeForm(current);
  return <FormInput name="field" control={current.control} placeholder="Field" {...props} />;
}

function exposeForm(current: UseFormReturn<Values>) {
  form = current;
}

const type = (text: string) => fireEvent.changeText(screen.getByLabelText(/^Field/), text);

async function submit() {
  const save = jest.fn();
  await act(() => form.handleSubmit(save)());
  return save.mock.calls[0]?.[0];
}

test("a required field refuses blanks and takes text", async () => {
  render(<Form required />);
  type("   ");
  expect(await submit()).toBeUndefined();
  expect(screen.getByText(strings.errors.requiredField)).toBeTruthy();

  act(() => form.setValue("field", 0 as unknown as string));
  expect(await submit()).toEqual({ field: 0 });
  type("mugs");
  expect(await submit()).toEqual({ field: "mugs" });
  expect(screen.queryByText(strings.errors.requiredField)).toBeNull();
});

test("a required field also keeps the caller's validation", async () => {
  render(<Form required validateRules={{ validate: (value) => value !== "taken" || "Taken" }} />);
  type("taken");
  expect(await submit()).toBeUndefined();
  expect(screen.getByText("Taken")).toBeTruthy();
  type("");
  expect(await submit()).toBeUndefined();
  expect(screen.getByText(strings.errors.requiredField)).toBeTruthy();
});

test("the `error` of the props is shown instead of the form's own", async () => {
  render(<Form required error="From outside" />);
  expect(screen.getByText("From outside")).toBeTruthy();
  await submit();
  expect(screen.getByText("From outside")).toBeTruthy();
  expect(screen.queryByText(strings.errors.requiredField)).toBeNull();
});

test("a masked field stores the masked text, or what `onChangeText` makes of the digits", async () => {
  const { rerender } = render(<Form createMask={phoneInternationalMask} />);
  for (const digit of "79991234567") type(`${screen.getByLabelText("Field").props.value}${digit}`);
  expect(await submit()).toEqual({ field: "+7 (999) 123-45-67" });

  rerender(
    <Form
      createMask={phoneInternationalMask}
      onChangeText={(field) => (_, digits) => field.onChange(phoneInternationalFormat(digits))}
    />,
  );
  type("8 (912) 345-67-89");
  expect(await submit()).toEqual({ field: "+79123456789" });
  expect(screen.getByLabelText("Field").props.value).toBe("+7 (912) 345-67-89");
});

test("the value null shows as an empty field", () => {
  render(<Form />);
  act(() => form.setValue("field", null as unknown as string));
  expect(screen.getByLabelText("Field").props.value).toBe("");
});
