import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { type UseFormReturn, useForm } from "react-hook-form";
import { FormNumberInput } from "./FormNumberInput";

let form: UseFormReturn<{ quantity: number | null }>;

function Form({ min }: { min?: number }) {
  const current = useForm<{ quantity: number | null }>({ defaultValues: { quantity: 2.5 } });
  expose(current);
  return <FormNumberInput name="quantity" control={current.control} placeholder="Quantity" min={min} withSteps />;
}

function expose(current: typeof form) {
  form = current;
}

const field = () => screen.getByLabelText("Quantity");

test.each<[typed: string, shown: string, value: number | null]>([
  ["1,5", "1.5", 1.5],
  ["1.", "1.", 1],
  [",5", "0.5", 0.5],
  ["1 000,50 ₽", "1000.50", 1000.5],
  ["1.2.3", "1.23", 1.23],
  ["-3", "3", 3],
  ["abc", "", null],
  ["", "", null],
])("%p reads %p", (typed, shown, value) => {
  render(<Form min={0} />);
  fireEvent.changeText(field(), typed);
  expect([field().props.value, form.getValues("quantity")]).toEqual([shown, value]);
});

test("− and + change the value by one, an empty field counts as 0, and `min` is the lowest value", () => {
  render(<Form min={0} />);
  const press = (label: string) => fireEvent.press(screen.getByLabelText(label));
  press("More");
  expect(field().props.value).toBe("3.5");
  act(() => form.setValue("quantity", 0.5));
  press("Less");
  expect(form.getValues("quantity")).toBe(0);
  fireEvent.changeText(field(), "");
  press("More");
  expect(field().props.value).toBe("1");
});

test("without `min` a minus can be typed", () => {
  render(<Form />);
  fireEvent.changeText(field(), "-");
  fireEvent.changeText(field(), "-2");
  expect([field().props.value, form.getValues("quantity")]).toEqual(["-2", -2]);
});
