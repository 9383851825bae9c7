import { act, fireEvent, render, screen } from "@testing-library/react-native";
import type { ScreenNavigation } from "@/core/navigation";
import { strings } from "@/texts/strings";
import { OverlayHost } from "../overlays/OverlayHost";
import { SelectScreen } from "./SelectScreen";

jest.mock("@shopify/flash-list", () => ({ FlashList: jest.requireActual("react-native").FlatList }));

const collection = [{ id: 1, title: "Cabinet" }, { id: 2, name: "Table" }, { id: 3, title: "Chair" }, { id: 4 }];

function setUp(params: object) {
  const navigation = {
    goBack: jest.fn(),
    isFocused: () => true,
  } as Partial<ScreenNavigation> as ScreenNavigation<never>;
  render(
    <OverlayHost>
      <SelectScreen navigation={navigation} route={{ key: "1", name: "Select", params: { collection, ...params } }} />
    </OverlayHost>,
  );
  return navigation;
}

const shown = () => screen.queryAllByRole("radio").map(({ props }) => props.accessibilityLabel);

test("marks the current record, searches titles and names from two letters on, returns the pressed record", () => {
  const acceptFunction = jest.fn();
  const { goBack } = setUp({ currentItemId: 1, acceptFunction });
  expect(screen.getByRole("radio", { checked: true }).props.accessibilityLabel).toBe("Cabinet");

  const search = (text: string) => fireEvent.changeText(screen.getByPlaceholderText(/\.\.\.$/), text);
  search("t");
  expect(shown()).toHaveLength(4);
  search("AB");
  expect(shown()).toEqual(["Cabinet", "Table"]);
  search("sofa");
  screen.getByText(strings.noResults);

  search("tab");
  fireEvent.press(screen.getByText("Table"));
  expect(acceptFunction).toHaveBeenCalledWith({ id: 2, name: "Table" });
  expect(goBack).toHaveBeenCalledTimes(1);
});

test("a refused new record keeps its typed name; once it is saved, it is the first in the list", async () => {
  const addAcceptFunction = jest
    .fn()
    .mockRejectedValueOnce({ response: { status: 422, data: { title: ["Too short"] } } })
    .mockImplementation(async (title: string) => ({ id: 9, title }));
  setUp({ addAcceptFunction });
  fireEvent.press(screen.getByRole("button", { name: strings.buttons.add }));
  const name = () => screen.getByLabelText(strings.texts.enterValueTitle);
  fireEvent.changeText(name(), "Sofa");
  await act(async () => fireEvent(name(), "submitEditing"));
  screen.getByText("Too short");
  expect(name().props.value).toBe("Sofa");

  await act(async () => fireEvent(name(), "submitEditing"));
  await act(() => new Promise((resolve) => setTimeout(resolve, 500)));
  expect(shown()).toEqual(["Sofa", "Cabinet", "Table", "Chair", ""]);
});
