/*
 * Checks that the count is absent for a lone logo, has a plus beside a logo, and stands alone when
 * no key has a logo.
 */
import { render, screen } from "@testing-library/react-native";
import { SalesChannelsThumb } from "./SalesChannelsThumb";

test.each([
  [["ozon"], null],
  [["unknown", "wildberries"], "+1"],
  [["ozon", "vk", "ok"], "+2"],
  [[""], "1"],
  [["unknown", "other"], "2"],
])("channels %p", (keys, count) => {
  render(<SalesChannelsThumb keys={keys} />);
  if (count) expect(screen.getByText(count)).toBeTruthy();
  else expect(screen.queryByText(/\d/)).toBeNull();
});
