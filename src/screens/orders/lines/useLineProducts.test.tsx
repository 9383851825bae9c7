import { renderHook, waitFor } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { products } from "@/data/catalogue/products";
import type { OrderLine } from "@/data/orders/order";
import { state as demo } from "../../../../demo/base/state";
import type { Store } from "../../../../demo/base/store";
import { variants } from "../../../../demo/stores/products";
import { openDemoStore } from "../../../../scripts/demoStore";
import { useLineProducts } from "./useLineProducts";

test("the stock is loaded again with the order, and after a change of a line", async () => {
  const store = openDemoStore({ products });
  const { result, rerender } = renderHook(
    ({ quantity, round }: { quantity: number; round: number }) =>
      useLineProducts([{ product_id: 1, variant_id: 1, quantity } as OrderLine], { round }),
    {
      initialProps: { quantity: 1, round: 1 },
      wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
    },
  );
  const stock = () => result.current.products[0]?.variants[0]?.quantity;
  await waitFor(() => expect(stock()).toBeDefined());
  for (const [props, left] of [
    [{ quantity: 1, round: 2 }, 77],
    [{ quantity: 2, round: 2 }, 76],
  ] as const) {
    variants.update(demo.stores.mugs as Store, 1, { quantity: left });
    rerender(props);
    await waitFor(() => expect(stock()).toBe(left));
  }
});
