import { NavigationContext } from "@react-navigation/native";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { countries } from "@/core/dictionaries";
import type { ScreenNavigation } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import type { Address } from "@/data/addresses/address";
import type { DeliveryInfo } from "@/data/orders/order";
import type { DeliveryOffer } from "@/data/orders/orderDelivery";
import { OverlayHost } from "@/kit/overlays/OverlayHost";
import { openDemoStore } from "../../../../scripts/demoStore";
import { DeliveryPickScreen } from "./DeliveryPickScreen";

jest.mock("@/core/navigation/useHeaderParams", () => ({ useHeaderParams: jest.fn() }));

const navigation = {
  isFocused: () => true,
  addListener: () => () => undefined,
  goBack: jest.fn(),
} as unknown as ScreenNavigation<never>;

const offer = { id: 4, title: "By van", type: "DeliveryVariant::External", position: 1, price: 480 };
const option = (price: number, description: string) => ({
  title: "To the door",
  price,
  delivery_interval: { description },
});

/** Opens the screen for an order to Tula whose service now asks 310 in place of 300 for the chosen option. */
function open() {
  const onDeliveryChange = jest.fn();
  let answer: (options: DeliveryInfo[]) => void = () => undefined;
  const params = {
    order: {
      delivery_variant_id: 4,
      delivery_info: option(300, "5 days"),
      shipping_address: { full_locality_name: "Tula", country: "RU" },
    },
    getDeliveryMethods: async ({ full_locality_name }: Address): Promise<DeliveryOffer[]> =>
      full_locality_name === "Tula" ? [{ ...offer, external_url: "https://van.example", api_version: "v2" }] : [],
    getExternalPrice: () =>
      new Promise<DeliveryInfo[]>((resolve) => {
        answer = resolve;
      }),
    onLocationChange: jest.fn(async () => false),
    onDeliveryChange,
  };
  render(
    <Provider store={openDemoStore({ countries })}>
      <NavigationContext value={navigation as never}>
        <DeliveryPickScreen
          navigation={navigation}
          route={{ key: "1", name: "DeliveryPick", params: params as never }}
        />
      </NavigationContext>
    </Provider>,
    { wrapper: OverlayHost },
  );
  return {
    answer: () => answer([option(700, "1 day"), option(310, "5 days")]),
    accept: () => {
      act(() => void (useHeaderParams as jest.Mock).mock.lastCall?.[1].acceptFunction());
      return onDeliveryChange.mock.lastCall?.[0].delivery_info.price;
    },
  };
}

test("the present option is taken at its new price, and another one with the same title can be chosen", async () => {
  const { answer, accept } = open();
  await screen.findByText(/ - 300 /);
  expect(accept()).toBe(300);
  answer();
  await screen.findByText(/ - 310 /);
  expect(accept()).toBe(310);
  fireEvent.press(screen.getByText(/ - 700 /));
  expect(accept()).toBe(700);
});
