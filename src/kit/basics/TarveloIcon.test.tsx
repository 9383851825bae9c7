/*
 * Checks a few icon names against their characters in the font, and that a label decides whether
 * screen readers can find an icon.
 */
import { render, screen } from "@testing-library/react-native";
import { TarveloIcon, type TarveloIconName } from "./TarveloIcon";

test.each<[TarveloIconName, string]>([
  ["Activity", "\uEA01"],
  ["add-button", "\uEA0B"],
  ["add-dash", "\uEAC5"],
  ["youtube", "\uEB47"],
])("the icon %s has its character in the font", (name, character) => {
  render(<TarveloIcon name={name} accessibilityLabel="icon" />);
  expect(screen.getByLabelText("icon")).toHaveTextContent(character);
});

test("screen readers find only icons that have a label", () => {
  render(
    <>
      <TarveloIcon name="bell" testID="decoration" />
      <TarveloIcon name="bell" accessibilityLabel="Notifications" />
    </>,
  );
  // Queries pass over hidden elements by default, so the icon without a label isn't found even by
  // its test ID.
  expect(screen.queryByTestId("decoration")).toBeNull();
  expect(screen.getByRole("img", { name: "Notifications" })).toBeVisible();
});
