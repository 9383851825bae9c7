import { NavigationContext } from "@react-navigation/native";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { countries, fields } from "@/core/dictionaries";
import { navigate, type ScreenNavigation } from "@/core/navigation";
import { useHeaderParams } from "@/core/navigation/useHeaderParams";
import type { Address } from "@/data/addresses/address";
import { INLINE_ADDRESS, SEPARATED_ADDRESS } from "@/data/addresses/addressLayouts";
import type { AddressSuggestion } from "@/data/addresses/addressSuggestions";
import { strings } from "@/texts/strings";
import { prepareAnswer } from "../../../demo/steering/preparedAnswers";
import { openDemoStore } from "../../../scripts/demoStore";
import { OverlayHost } from "../overlays/OverlayHost";
import { LocationScreen } from "./LocationScreen";

jest.mock("@/core/navigation/useHeaderParams", () => ({ useHeaderParams: jest.fn() }));
jest.mock("@/core/navigation", () => ({ ...jest.requireActual("@/core/navigation"), navigate: jest.fn() }));

const navigation = { isFocused: () => true, addListener: () => () => undefined } as unknown as ScreenNavigation<never>;

async function open(shippingAddress: Address, addressType = INLINE_ADDRESS) {
  const acceptFunction = jest.fn();
  const params = { title: "Address", addressType, shippingAddress, acceptFunction };
  render(
    <Provider store={openDemoStore({ fields, countries })}>
      <NavigationContext value={navigation as never}>
        <LocationScreen navigation={navigation} route={{ key: "1", name: "ChooseLocation", params }} />
      </NavigationContext>
    </Provider>,
    { wrapper: OverlayHost },
  );
  await screen.findByLabelText(/^Country/);
  return acceptFunction;
}

/** The function that was passed to the header, or to the screen of places. */
function handedTo(receiver: unknown): (given?: unknown) => unknown {
  const [, params] = (receiver as jest.Mock).mock.lastCall ?? [];
  return params.acceptFunction;
}

const accept = () => act(async () => handedTo(useHeaderParams)());
const choosePlace = (place: Partial<AddressSuggestion> | string) => {
  fireEvent.press(screen.getByLabelText(/^Locality/));
  act(() => void handedTo(navigate)(place));
};

test("the caller gets its whole address with the changes, once all required fields are filled in", async () => {
  const address = { full_locality_name: "Tula", address: "", zip: "300000", flat: "7", location: { kladr_code: "71" } };
  const accepted = await open(address);
  await accept();
  expect(accepted).not.toHaveBeenCalled();
  screen.getByText(strings.errors.requiredField);

  fireEvent.changeText(screen.getByLabelText(/^Address/), "Mira 5");
  choosePlace({ result: "Kazan", region_zip: "420000", country: "RU" });
  await accept();
  expect(accepted.mock.calls).toEqual([
    [
      {
        ...address,
        address: "Mira 5",
        full_locality_name: "Kazan",
        zip: "420000",
        country: "RU",
        // They belonged to the old address.
        street: "",
        house: "",
        flat: "",
        kladr_json: { result: "Kazan", region_zip: "420000", country: "RU" },
      },
    ],
  ]);
});

test("an address is handed over only if it was changed, and a changed street replaces the one line", async () => {
  const street = { address: "Mira 5, 7", street: "Mira", house: "5", flat: "7" };
  const address = { country: "RU", full_locality_name: "Tula", ...street };
  const accepted = await open(address, SEPARATED_ADDRESS);
  await accept();
  expect(accepted).not.toHaveBeenCalled();
  fireEvent.changeText(screen.getByLabelText(/^House/), "6");
  await accept();
  // Also with what is typed during the save.
  fireEvent.changeText(screen.getByLabelText(/^Zip/), "300001");
  await accept();
  const changed = { ...address, house: "6", address: "" };
  expect(accepted.mock.calls).toMatchObject([[{ ...changed, zip: "" }], [{ ...changed, zip: "300001" }]]);
});

test("a flat that is added to an address in one line leaves its street", async () => {
  const body = ["country", "street"].map((system_name, id) => ({ id, system_name, destiny: 1, active: true }));
  prepareAnswer({ path: "*/fields.json", status: 200, body });
  const address = { full_locality_name: "Tula", address: "Mira 5" };
  const accepted = await open(address, SEPARATED_ADDRESS);
  fireEvent.changeText(screen.getByLabelText(/^Flat/), "7");
  await accept();
  expect(accepted.mock.lastCall?.[0]).toMatchObject({ ...address, flat: "7" });
});

test("a country that the form has filled in is handed over, too", async () => {
  const accepted = await open({ full_locality_name: "Tula", address: "Mira 5" });
  await accept();
  expect(accepted.mock.lastCall?.[0]).toMatchObject({ country: "RU", address: "Mira 5" });
});

test("a typed place has no postcode, and only another country clears the place", async () => {
  const accepted = await open({ country: "RU", full_locality_name: "Tula", address: "Mira 5", zip: "300000" });
  choosePlace("Tula");
  await accept();
  expect(accepted).not.toHaveBeenCalled();
  choosePlace("A hut by the lake");
  await accept();
  expect(accepted.mock.calls.at(-1)?.[0]).toMatchObject({
    full_locality_name: "A hut by the lake",
    zip: "",
    country: "RU",
  });

  jest.useFakeTimers();
  for (const [country, place] of [
    ["Russia", /^Locality.+hut/],
    ["Kazakhstan", /^Locality \*$/],
  ] as const) {
    fireEvent.press(screen.getByLabelText(/^Country/));
    act(() => jest.advanceTimersByTime(500));
    fireEvent.press(screen.getByRole("radio", { name: country }));
    act(() => jest.advanceTimersByTime(500));
    screen.getByLabelText(place);
  }
  jest.useRealTimers();
  await accept();
  expect(accepted).toHaveBeenCalledTimes(1);
  choosePlace("Almaty");
  await accept();
  expect(accepted.mock.calls.at(-1)?.[0]).toMatchObject({
    country: "KZ",
    full_locality_name: "Almaty",
    address: "Mira 5",
  });
});
