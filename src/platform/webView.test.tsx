/*
 * Renders the phone's web view and calls the handlers it passes to the native component, which is
 * found by its name. The first test checks which links load in the page and which go to `openUrl`.
 * The second counts how often the view is mounted after its process has ended.
 */
import { act, render } from "@testing-library/react-native";
import { openUrl } from "./links";
import { WebView } from "./webView";

jest.mock("./links", () => ({ openUrl: jest.fn(async () => undefined) }));

test.each([
  ["https://mugs.example/admin/orders/5", true],
  ["about:blank", true],
  ["tel:+79000000001", false],
  ["mailto:anna@mail.example", false],
  ["whatsapp://send?phone=79000000001", false],
])("a link to %s opens in the page only if it is a web link", (url, isFollowed) => {
  jest.mocked(openUrl).mockClear();
  const { UNSAFE_getByType } = render(<WebView source={{ uri: "https://mugs.example/admin" }} title="Orders" />);
  const { onShouldStartLoadWithRequest } = UNSAFE_getByType("WebView" as never).props;
  expect(onShouldStartLoadWithRequest({ url, navigationType: "click" })).toBe(isFollowed);
  expect(jest.mocked(openUrl).mock.calls).toEqual(isFollowed ? [] : [[url]]);
});

test.each(["onContentProcessDidTerminate", "onRenderProcessGone"])(
  "a page whose process was ended is loaded again (%s), unless its screen does it",
  (event) => {
    // The test renderer calls this when it attaches a ref, so mounting again under a new key
    // raises the count from 1 to 2.
    const mounted = jest.fn(() => ({}));
    const options = { createNodeMock: mounted };
    const page = <WebView source={{ uri: "https://mugs.example" }} title="Mugs" />;
    const { UNSAFE_getByType, rerender } = render(page, options);
    const end = () => act(() => UNSAFE_getByType("WebView" as never).props[event]());
    end();
    expect(mounted).toHaveBeenCalledTimes(2);

    const onProcessGone = jest.fn();
    rerender(<WebView {...page.props} onProcessGone={onProcessGone} />);
    end();
    expect(onProcessGone).toHaveBeenCalledTimes(1);
    // Still 2, because the screen's own handler replaces the default restart.
    expect(mounted).toHaveBeenCalledTimes(2);
  },
);
