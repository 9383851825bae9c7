/*
 * Runs the picture flow from the choice in the action sheet to the list that the receiver gets,
 * with the sheet, the permissions, the library and the cropper replaced by mocks. The tests cover
 * cropping in order, an empty choice, errors, and phones without the cropper.
 */
import { Toast } from "@/core/notices/toast";
import type { AppDispatch } from "@/core/state";
import { device } from "@/platform/device";
import { filePicker } from "@/platform/filePicker";
import { permissions } from "@/platform/permissions";
import { strings } from "@/texts/strings";
import { ActionSheet } from "../sheets/ActionSheet";
import { cropPicture } from "./cropPicture";
import { getPicture } from "./getPicture";

jest.mock("./cropPicture", () => ({ cropPicture: jest.fn() }));

const files = ["a", "b", "c"].map((name) => ({ uri: `file:///${name}`, name: `${name}.png`, type: "image/png" }));
const receive = jest.fn();

/** Presses the button and makes a choice: 0 is the camera, 1 the phone's pictures. */
const choose = (choice: number) => {
  // The sheet isn't displayed: the mock only records its options, so that the callback can be
  // called by hand.
  const show = jest.spyOn(ActionSheet, "show").mockImplementation(() => undefined);
  const dispatch = ((action: () => unknown) => action()) as AppDispatch;
  getPicture(receive, 3)(dispatch, jest.fn());
  // Returns the callback's promise, so a test that awaits `choose` continues only after the
  // pictures were passed on or the attempt ended.
  return show.mock.calls[0]?.[0].callback?.(choice, "");
};

beforeEach(() => {
  receive.mockClear();
  jest.spyOn(permissions, "request").mockResolvedValue(true);
  jest.spyOn(filePicker, "library").mockResolvedValue(files);
  jest.spyOn(Toast, "showError");
});
afterEach(() => jest.restoreAllMocks());

test("crops one picture after the other, and keeps the order where one isn't cropped", async () => {
  // Counts the croppers open at the same moment. If a second one started before the first had
  // finished, the count would reach 2 and the test would fail.
  let open = 0;
  jest.mocked(cropPicture).mockImplementation(async ({ uri }) => {
    expect(++open).toBe(1);
    await Promise.resolve();
    open--;
    // Leaves out the crop of "b", which must then keep its own path, name and type between the two
    // cropped ones.
    return uri === "file:///b" ? undefined : { uri: `${uri}-cut`, type: "image/jpeg" };
  });
  await choose(1);
  expect(receive.mock.calls).toEqual([
    [
      [
        { path: "file:///a-cut", filename: "a.jpg", type: "image/jpeg" },
        { path: "file:///b", filename: "b.png", type: "image/png" },
        { path: "file:///c-cut", filename: "c.jpg", type: "image/jpeg" },
      ],
    ],
  ]);
});

test("without a picture nothing is passed on, and a toast tells about errors", async () => {
  jest.spyOn(filePicker, "library").mockResolvedValue([]);
  await choose(1);
  expect(Toast.showError).not.toHaveBeenCalled();

  jest.spyOn(filePicker, "library").mockRejectedValue(new Error("no gallery"));
  await choose(1);
  expect(Toast.showError).toHaveBeenLastCalledWith(strings.errors.filePickerError);

  // Only the camera is chosen here, so the refused permission is that for taking a photo.
  jest.spyOn(permissions, "request").mockResolvedValue(false);
  await choose(0);
  expect(Toast.showError).toHaveBeenLastCalledWith(strings.errors.permissionsNotReceived);
  expect(receive).not.toHaveBeenCalled();
});

test("on old phones pictures are passed on without cropping", async () => {
  jest.mocked(cropPicture).mockClear();
  jest.replaceProperty(device, "os", "android");
  // One below 26, the first level on which the cropper is used.
  jest.replaceProperty(device, "androidLevel", 25);
  await choose(1);
  expect(cropPicture).not.toHaveBeenCalled();
  expect(receive.mock.calls[0]?.[0]).toHaveLength(3);
});
