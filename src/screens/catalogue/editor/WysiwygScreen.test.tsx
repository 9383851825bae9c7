import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { strings } from "@/texts/strings";
import { WysiwygScreen } from "./WysiwygScreen";

jest.mock("react-native/Libraries/Core/Devtools/getDevServer", () => ({
  default: () => ({ url: "http://localhost:8081/" }),
}));
jest.mock("@/core/state", () => ({ useTypeSelector: () => "https://mugs.example" }));

/** Runs a script in the phone's web view. */
const injectJavaScript = jest.fn();
beforeEach(() => injectJavaScript.mockClear());

function open(content: string) {
  const navigation = { setParams: jest.fn(), addListener: jest.fn(() => jest.fn()), setOptions: jest.fn() };
  const route = { params: { title: "", content, saveChanges: jest.fn() } };
  render(<WysiwygScreen navigation={navigation as never} route={route as never} />, {
    createNodeMock: () => ({ injectJavaScript }),
  });
}

const webView = () => screen.UNSAFE_getByType("WebView" as never).props;
const send = (type: string, data: unknown) =>
  act(async () => webView().onMessage({ nativeEvent: { data: JSON.stringify({ type, data }) } }));

function htmlOfPage(): string {
  // The phone's web view passes the object to the page as a template literal.
  const given = new Function(`return \`${JSON.stringify(webView().injectedJavaScriptObject)}\``)();
  return decodeURIComponent(JSON.parse(given).initialProps.props.html);
}

test("an iPhone's editor opens with the keyboard, and gets every character of the text", () => {
  const content = `<p title="A &quot;cup&quot;">5\\6 \`of\` \${them}\n“Чашка” 🙂</p>`;
  open(content);
  expect(webView().keyboardDisplayRequiresUserAction).toBe(false);
  expect(htmlOfPage()).toBe(content);
});

test("after the phone has ended the page, a new one has the typed text and gets the toolbar's commands", async () => {
  open("<p>Cup</p>");
  const pressBold = () => fireEvent.press(screen.getByLabelText(strings.editorTools.bold));
  pressBold();
  await send("$$register_dom_imperative_handle_props", ["run"]);
  const state = { html: "<p>Cup, blue</p>", active: [], heading: 0, lost: [], disabled: [] };
  await send("$$native_action", { actionId: "onState", uid: "1", args: [state] });

  act(() => webView().onContentProcessDidTerminate());
  expect(htmlOfPage()).toBe("<p>Cup, blue</p>");
  injectJavaScript.mockClear();
  pressBold();
  expect(injectJavaScript).not.toHaveBeenCalled();
  await send("$$register_dom_imperative_handle_props", ["run"]);
  pressBold();
  expect(injectJavaScript).toHaveBeenCalledWith('window._domRefProxy.run("bold",null)');
});
