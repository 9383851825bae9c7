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
  jest.advanceTimersByTime(5000);
  expect(reload).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(1000);
  expect(reload).toHaveBeenCalledTimes(2);
  await fail();
  await unmount();
  jest.advanceTimersByTime(60_000);
  expect(reload).toHaveBeenCalledTimes(2);
});
