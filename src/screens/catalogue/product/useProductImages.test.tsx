import { act, renderHook, waitFor } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { Provider } from "react-redux";
import { createProductImage } from "@/data/catalogue/productImages";
import { openDemoStore } from "../../../../scripts/demoStore";
import { useProductImages } from "./useProductImages";

jest.mock("@/data/catalogue/productImages", () => ({ createProductImage: jest.fn() }));

test("pictures arrive in the order in which they were picked, also while earlier ones are on their way", async () => {
  const store = openDemoStore({});
  const arrivals: (() => void)[] = [];
  jest.mocked(createProductImage).mockImplementation(
    ({ path }) =>
      () =>
        new Promise((resolve) => arrivals.push(() => resolve({ path } as never))),
  );
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(() => useProductImages(1), { wrapper });
  const pick = (...paths: string[]) => result.current.uploadImage(paths.map((path) => ({ path }) as never));

  await act(async () => {
    pick("a", "b");
    pick("c");
  });
  for (const count of [1, 2, 3]) {
    await waitFor(() => expect(arrivals).toHaveLength(count));
    await act(async () => arrivals[count - 1]?.());
  }
  expect(jest.mocked(createProductImage).mock.calls.map(([{ path }]) => path)).toEqual(["a", "b", "c"]);
  expect(result.current.uploading).toEqual([]);
});
