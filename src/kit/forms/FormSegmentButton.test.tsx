import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { type UseFormReturn, useForm } from "react-hook-form";
import { FormSegmentButton } from "./FormSegmentButton";

let form: UseFormReturn<{ order?: string }>;

function Form() {
  const current = useForm<{ order?: string }>();
  exposeForm(current);
  const segments = ["asc", "desc"].map((key) => ({ key, title: key }));
  return <FormSegmentButton name="order" control={current.control} label="Sort order" segments={segments} />;
}

function exposeForm(current: typeof form) {
  form = current;
}

test("shows the form's value, also after a reset, and the first segment if there is none", () => {
  render(<Form />);
  const active = () => screen.getByRole("tab", { selected: true }).props.accessibilityLabel;
  expect([active(), form.getValues("order")]).toEqual(["asc, Sort order", undefined]);
  fireEvent.press(screen.getByText("desc"));
  expect([active(), form.getValues("order")]).toEqual(["desc, Sort order", "desc"]);
  act(() => form.reset());
  expect(active()).toBe("asc, Sort order");
});
