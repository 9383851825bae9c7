/*
 * Checks the initials for single words, several words and stray spaces; the avatar is hidden from
 * screen readers, so the query must include hidden elements.
 */
import { render, screen } from "@testing-library/react-native";
import { SimpleNameAvatar } from "./SimpleNameAvatar";

test.each([
  ["anna lind", "AL"],
  ["Anna Maria Lind", "AM"],
  ["anna", "an"],
  [" anna", "A"],
  ["anna  lind ", "AL"],
])("%p shows as %p", (name, initials) => {
  render(<SimpleNameAvatar name={name} />);
  expect(screen.getByText(initials, { includeHiddenElements: true })).toBeTruthy();
});
