/*
 * Tests how the native `Image` retries, by calling the `onError` that it passes to Expo's image
 * and moving fake timers on. The pause starts at 3 seconds, doubles with each failure and starts
 * over for a new source.
 */
import { act, render } from "@testing-library/react-native";
import { Image as ExpoImage } from "expo-image";
import { Image } from "./image";

jest.useFakeTimers();

test("a picture that failed to load is loaded again, less and less often", async () => {
  const reload = jest.spyOn(ExpoImage.prototype, "reloadAsync").mockResolvedValue();
  const { UNSAFE_getByType, unmount } = await render(<Image source="https://store.example/mug.jpg" />);
  const fail = () => act(async () => UNSAFE_getByType(ExpoImage).props.onError({ error: "offline" }));
  await fail();
  jest.advanceTimersByTime(3000);
  expect(reload).toHaveBeenCalledTimes(1);
  await fail();
  // The second pause lasts 6 seconds: no reload after 5, but one after another second.
  jest.advanceTimersByTime(5000);
  expect(reload).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(1000);
  expect(reload).toHaveBeenCalledTimes(2);
  await fail();
  // The third failure has set a timer of 12 seconds, which unmounting must clear.
  await unmount();
  jest.advanceTimersByTime(60_000);
  expect(reload).toHaveBeenCalledTimes(2);
});

test("the next record's picture in a reused row is retried as soon as the first", async () => {
  const reload = jest.spyOn(ExpoImage.prototype, "reloadAsync").mockReset().mockResolvedValue();
  const { UNSAFE_getByType, rerender } = await render(<Image source="https://store.example/mug.jpg" />);
  const fail = () => act(async () => UNSAFE_getByType(ExpoImage).props.onError({ error: "offline" }));
  for (let times = 0; times < 9; times++) await fail();
  await rerender(<Image source="https://store.example/cup.jpg" />);
  // Lets timers still pending from the nine failures run out, so that only the next failure's
  // reload is counted below.
  jest.advanceTimersByTime(60_000);
  reload.mockClear();
  await fail();
  jest.advanceTimersByTime(3000);
  expect(reload).toHaveBeenCalledTimes(1);
});
