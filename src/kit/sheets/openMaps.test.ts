/*
 * Checks which URL is opened for an address and which toast appears when none can be. The links,
 * device and toast modules are mocked, so the tests read the recorded calls. Fake timers control
 * the delay before the toast about a missing app.
 */
import { Toast } from "@/core/notices/toast";
import { device } from "@/platform/device";
import { canOpenUrl, openUrl } from "@/platform/links";
import { strings } from "@/texts/strings";
import { ActionSheet } from "./ActionSheet";
import { openMaps } from "./openMaps";

jest.mock("@/platform/links", () => ({ canOpenUrl: jest.fn(), openUrl: jest.fn() }));
// A plain object, so a test can switch the platform by assigning `os`.
jest.mock("@/platform/device", () => ({ device: { os: "android", languageTag: "en" } }));
jest.mock("@/core/notices/toast", () => ({ Toast: { showNormal: jest.fn() } }));

const opened = () => jest.mocked(openUrl).mock.calls.map(([url]) => url);
const toasts = () => jest.mocked(Toast.showNormal).mock.calls.map(([text]) => text);
/**
 * Also lets pending promises run, so `wait(0)` is enough for the awaited URL check and the opening
 * after it.
 */
const wait = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  jest.useFakeTimers();
  // Clears the recorded calls, which the helpers above read in full. The platform is set again
  // below because the iPhone test changes it.
  jest.clearAllMocks();
  device.os = "android";
  jest.mocked(canOpenUrl).mockResolvedValue(true);
});
afterEach(() => jest.useRealTimers());

test("the address is encoded, whatever characters it has", async () => {
  openMaps("Mira 5 & 7, #3+1%");
  await wait(0);
  // Unencoded, "&" or "#" would cut the query short, and "+" could be read as a space.
  expect(opened()).toEqual(["geo:0,0?q=Mira%205%20%26%207%2C%20%233%2B1%25"]);
});

test("on an iPhone the user chooses the map", async () => {
  device.os = "ios";
  // Replaces the sheet, so nothing has to be rendered: the test takes the callback from the
  // recorded call and makes each choice itself.
  const show = jest.spyOn(ActionSheet, "show").mockReturnValue(undefined);
  openMaps("Mira 5&7");
  const [{ options = [], callback } = {}] = show.mock.calls[0] ?? [];
  expect(options).toEqual(["Apple Maps", "Яндекс.Карты", "Google Maps"]);
  for (const [index, name] of options.entries()) callback?.(index, name);
  await wait(0);
  // The hosts come from settings, so the patterns accept any host and check only the path and the
  // query.
  expect(opened()).toEqual([
    "maps:0,0?q=Mira%205%267",
    expect.stringMatching(/^https:\/\/[^/]+\/maps\?text=Mira%205%267$/),
    expect.stringMatching(/^https:\/\/[^/]+\/maps\?q=Mira%205%267$/),
  ]);
});

test("a toast tells why no map opens", async () => {
  // A blank address is refused at once: no timer has to run before this toast.
  openMaps(" ");
  expect(toasts()).toEqual([strings.lackOfInformation]);

  jest.mocked(canOpenUrl).mockResolvedValue(false);
  openMaps("Mira 5");
  // The URL check settles at once and starts a delay of 500 ms. At 499 there is still only the
  // first toast; one more millisecond brings the second.
  await wait(499);
  expect(toasts()).toHaveLength(1);
  await wait(1);
  expect(toasts()).toEqual([strings.lackOfInformation, strings.mapApplicationNotInstalled]);
  expect(opened()).toEqual([]);
});
