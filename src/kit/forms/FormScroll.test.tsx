import { fireEvent, render } from "@testing-library/react-native";
import { useForm } from "react-hook-form";
import { ScrollView, TextInput } from "react-native";
import { FormScroll } from "./FormScroll";

const at = (y: number, height: number) => ({
  measureInWindow: (tell: (...place: number[]) => void) => tell(0, y, 390, height),
});

function Form() {
  return (
    <FormScroll control={useForm().control} testID="form">
      <TextInput />
    </FormScroll>
  );
}

test.each([
  ["covered by it is scrolled into view", 600, 56, 280],
  ["above it causes no scrolling", 200, 56, undefined],
  ["with a long text shows its beginning", 500, 900, 400],
])("when an iPhone's keyboard opens, a field %s", async (_, y, height, scrolledTo) => {
  const scrollTo = jest.fn();
  jest.spyOn(TextInput.State, "currentlyFocusedInput").mockReturnValue(at(y, height) as never);
  const { getByTestId, UNSAFE_getByType } = render(<Form />);
  const view = UNSAFE_getByType(ScrollView).instance;
  Object.assign(view, { scrollTo, getNativeScrollRef: () => at(100, 300) });
  await fireEvent(getByTestId("form"), "layout");
  expect(scrollTo.mock.calls).toEqual(scrolledTo === undefined ? [] : [[{ y: scrolledTo }]]);
});
