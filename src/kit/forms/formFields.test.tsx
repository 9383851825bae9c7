import { act, render, screen } from "@testing-library/react-native";
import { useForm } from "react-hook-form";
import { focus } from "@/platform/focus";
import { strings } from "@/texts/strings";
import { FormCheckboxLine, FormSelect, FormSelectMultiple, FormSelectRow } from "../formControlsIndex";

let submit: () => Promise<void>;

function Form() {
  const { control, handleSubmit } = useForm<{ unit?: number; user?: number; tags?: number[]; isAgreed?: boolean }>();
  expose(handleSubmit(() => undefined));
  return (
    <>
      <FormSelect name="unit" control={control} label="Unit" required />
      <FormSelectRow name="user" control={control} collection={[]} placeholder="User" required />
      <FormSelectMultiple name="tags" control={control} label="Tags" required />
      <FormCheckboxLine name="isAgreed" control={control} label="Agreed" withBorderBottom required />
    </>
  );
}

function expose(current: typeof submit) {
  submit = current;
}

test("required choices and check boxes show their errors, and the first one gets the focus", async () => {
  const go = jest.spyOn(focus, "go").mockReturnValue();
  render(<Form />);
  await act(() => submit());
  expect(screen.getAllByText(strings.errors.requiredField)).toHaveLength(4);
  expect(go.mock.calls[0]?.[0]).toHaveProperty("props.accessibilityLabel", `Unit *, ${strings.noChoiceMade}`);
});
