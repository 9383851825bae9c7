import { render } from "@testing-library/react-native";
import { WysiwygScreen } from "./WysiwygScreen";

jest.mock("react-native/Libraries/Core/Devtools/getDevServer", () => ({
  default: () => ({ url: "http://localhost:8081/" }),
}));

test("an iPhone's editor opens with its keyboard, and gets any text whole", () => {
  const content = `<p title="A &quot;cup&quot;">5\\6 \`of\` \${them}\n“Чашка” 🙂</p>`;
  const navigation = { setParams: jest.fn(), addListener: jest.fn(() => jest.fn()), setOptions: jest.fn() };
  const route = { params: { title: "", content, saveChanges: jest.fn() } };
  const { UNSAFE_getByType } = render(<WysiwygScreen navigation={navigation as never} route={route as never} />);

  const { injectedJavaScriptObject, ...view } = UNSAFE_getByType("WebView" as never).props;
  expect(view.keyboardDisplayRequiresUserAction).toBe(false);
  // The web view's own script puts the object between these marks.
  const given = new Function(`return \`${JSON.stringify(injectedJavaScriptObject)}\``)();
  expect(decodeURIComponent(JSON.parse(given).initialProps.props.html)).toBe(content);
});
