import { act, render, screen, userEvent } from "@testing-library/react-native";
import { useImperativeHandle } from "react";
import { showTempUrl } from "@/core/navigation/backOffice";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import type { PageState, WebViewProps } from "@/platform/webView";
import { strings } from "@/texts/strings";
import { WebViewBoScreen } from "./WebViewBoScreen";

jest.mock("@/core/state", () => ({
  useAppDispatch: () => (request: unknown) => request,
  useTypeSelector: () => ({ main_host_protocol: "https", main_host: "mugs.example" }),
}));
jest.mock("@/core/navigation/backOffice", () => ({ showTempUrl: jest.fn(), showTempUrlError: jest.fn() }));
jest.mock("@/core/navigation/useHeaderParams", () => ({ useHeaderParams: jest.fn() }));

const goBackInside = jest.fn();
let web: WebViewProps | undefined;
function MockWebView(props: WebViewProps) {
  "use no memo";
  useImperativeHandle(props.ref, () => ({ goBack: goBackInside, clearCache: () => {} }));
  web = props;
  return null;
}
jest.mock("@/platform/webView", () => ({
  systemUserAgent: async () => "Phone/1",
  WebView: (props: WebViewProps) => <MockWebView {...props} />,
}));

const address = jest.mocked(showTempUrl) as unknown as jest.Mock<Promise<{ url: string }>, [string]>;

async function open(params: object = {}) {
  const navigation = { goBack: jest.fn() };
  const route = { key: "1", params: { title: "Settings", path: "/admin2/settings", ...params } };
  const view = render(<WebViewBoScreen navigation={navigation as never} route={{ ...route, name: "WebViewBo" }} />);
  await act(async () => {});
  // Like the header's button.
  const back = () => {
    const given = jest.mocked(useHeaderParams).mock.lastCall?.[1] as { backFunc?: () => void } | undefined;
    act(given?.backFunc ?? navigation.goBack);
  };
  return { ...view, navigation, back };
}

const show = (url: string, canGoBack = true) =>
  act(() => web?.onNavigate?.({ url, canGoBack, loading: false } satisfies PageState));

beforeEach(() => {
  jest.clearAllMocks();
  web = undefined;
  address.mockResolvedValue({ url: "https://mugs.example/sign_in?once=1" });
});

test("shows the page signed in, and goes back through its history before it closes", async () => {
  const unmountedCallback = jest.fn();
  const { navigation, back, unmount } = await open({ unmountedCallback });
  expect(address).toHaveBeenCalledWith("https://mugs.example/admin2/settings");
  expect(web).toMatchObject({
    source: { uri: "https://mugs.example/sign_in?once=1" },
    userAgent: "tarvelo-app / Phone/1",
  });

  show("https://mugs.example/admin2/settings/users");
  back();
  expect(goBackInside).toHaveBeenCalledTimes(1);
  expect(navigation.goBack).not.toHaveBeenCalled();

  show("https://mugs.example/admin2/settings?as=anna");
  back();
  expect(navigation.goBack).toHaveBeenCalledTimes(1);

  show("https://mugs.example/admin2/broken");
  act(() => web?.onHttpError?.());
  back();
  expect(navigation.goBack).toHaveBeenCalledTimes(2);
  expect(goBackInside).toHaveBeenCalledTimes(1);

  expect(unmountedCallback).not.toHaveBeenCalled();
  unmount();
  expect(unmountedCallback).toHaveBeenCalledTimes(1);
});

test("one press on Back leaves a page that can't be reached", async () => {
  const { navigation, back } = await open();
  show("https://mugs.example/admin2/settings/users");
  act(() => web?.onError?.());
  expect(screen.getByText(strings.errorInternet)).toBeTruthy();
  back();
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});

test("a page that the phone has ended is loaded with a new sign-in, and one press on Back leaves it", async () => {
  const { navigation, back } = await open();
  show("https://mugs.example/admin2/settings/users");
  address.mockResolvedValueOnce({ url: "https://mugs.example/sign_in?once=2" });
  await act(async () => web?.onProcessGone?.());
  expect(web).toMatchObject({ source: { uri: "https://mugs.example/sign_in?once=2" } });
  back();
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});

test("a retry asks for a new address", async () => {
  address.mockRejectedValueOnce({});
  await open({ path: "https://accounts.example/profile" });
  expect(screen.getByText(strings.errorInternet)).toBeTruthy();
  expect(web).toBeUndefined();

  await userEvent.press(screen.getByText(strings.refresh));
  expect(address).toHaveBeenCalledTimes(2);
  expect(address).toHaveBeenLastCalledWith("https://accounts.example/profile");
  expect(web).toBeDefined();
  expect(screen.queryByText(strings.errorInternet)).toBeNull();
});
