import { renderHook } from "@testing-library/react-native";
import { useMemoizedUri } from "./useMemoizedUri";

test("keeps a web URL while only its query changes; others pass through", () => {
  const { result, rerender } = renderHook(useMemoizedUri<string | undefined>, {
    initialProps: "https://a.example/1.png?sign=1",
  });
  const after = (uri?: string) => {
    rerender(uri);
    return result.current;
  };
  expect(after("https://a.example/1.png?sign=2")).toBe("https://a.example/1.png?sign=1");
  expect(after("https://a.example/2.png?sign=3")).toBe("https://a.example/2.png?sign=3");
  expect(after("file:///1.png?1")).toBe("file:///1.png?1");
  expect(after("file:///1.png?2")).toBe("file:///1.png?2");
  expect(after(undefined)).toBeUndefined();
});
