/*
 * Runs `openPicture` against a fake image manipulator that only calculates sizes: a picture below
 * the pixel limit must keep its size, a larger one must shrink in proportion.
 */
import { openPicture } from "./pictureEditor";

interface Picture {
  width: number;
  height: number;
}

const mockPhotos: Record<string, Picture> = {
  "photo.jpg": { width: 4000, height: 3000 },
  "large.jpg": { width: 8160, height: 6120 },
};

jest.mock("expo-image-manipulator", () => {
  const manipulate = (source: string | Picture) => {
    // Read only when called: Jest hoists this mock above the constant.
    let picture = typeof source === "string" ? mockPhotos[source] : source;
    const steps = {
      resize: ({ width }: { width: number }) => {
        if (picture) picture = { width, height: Math.round((picture.height * width) / picture.width) };
        return steps;
      },
      renderAsync: async () => ({ ...picture, release: jest.fn() }),
    };
    return steps;
  };
  return { ImageManipulator: { manipulate }, SaveFormat: {} };
});

test("a picture opens in its full size, up to what Android can draw", async () => {
  expect(await openPicture("photo.jpg")).toMatchObject(mockPhotos["photo.jpg"] ?? {});
  const { width, height } = await openPicture("large.jpg");
  // 8160 × 6120 becomes 5656 × 4242: at four bytes a pixel 95,971,008 bytes, below 104,857,600.
  expect(width * height * 4).toBeLessThan(100 * 1024 * 1024);
  expect(width / height).toBeCloseTo(8160 / 6120, 3);
});
