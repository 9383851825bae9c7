import { act, render, screen } from "@testing-library/react-native";
import { OverlayHost } from "../overlays/OverlayHost";
import type { Cropper } from "./Cropper";
import { CropperModal } from "./CropperModal";
import { cropPicture } from "./cropPicture";

const cuts: Parameters<typeof Cropper>[0][] = [];
jest.mock("./Cropper", () => ({
  Cropper: (props: Parameters<typeof Cropper>[0]) => {
    cuts.push(props);
    return null;
  },
}));

test("a cut that ends late doesn't close the next picture", async () => {
  render(
    <OverlayHost>
      <CropperModal />
    </OverlayHost>,
  );
  let second: unknown;
  await act(async () => {
    cropPicture({ uri: "one" }).then(() => cropPicture({ uri: "two" }).then((result) => (second = result)));
  });
  const [first] = cuts;
  await act(async () => first?.onDone());
  await act(async () => first?.onDone({ uri: "late", type: "" }));
  expect(screen.getByLabelText("Edit photo")).toBeTruthy();
  const shown = cuts.at(-1);
  expect(shown?.uri).toBe("two");
  await act(async () => shown?.onDone({ uri: "cut", type: "" }));
  expect(second).toMatchObject({ uri: "cut" });
});
