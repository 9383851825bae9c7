import { openUrl } from "@/platform/links";
import { followInWidget } from "./widgetPages";

jest.mock("@/platform/links", () => ({ openUrl: jest.fn(async () => undefined) }));
jest.mock("@/core/requests/addresses", () => ({
  ...jest.requireActual("@/core/requests/addresses"),
  WIDGETS_HOST: "widgets.example",
}));

test.each([
  ["https://widgets.example/parcel/1", "here"],
  ["http://parcels.widgets.example/?next=https://other.example", "here"],
  ["https://other.example/?widgets.example", "outside"],
  ["https://widgets.example.other.example/", "outside"],
  ["https://otherwidgets.example/", "outside"],
  ["https://widgets.example@other.example/", "outside"],
  ["tel:+79000000000", "outside"],
  ["javascript://widgets.example/%0Aalert()", "nowhere"],
  ["bank://pay?to=me", "nowhere"],
])("%s opens %s", (url, place) => {
  jest.mocked(openUrl).mockClear();
  expect(followInWidget(url)).toBe(place === "here");
  expect(jest.mocked(openUrl).mock.calls).toEqual(place === "outside" ? [[url]] : []);
});

test("a frame inside a widget may show any page", () => {
  expect(followInWidget("https://maps.example/", "https://widgets.example/parcel/1")).toBe(true);
});
