import { act, renderHook } from "@testing-library/react-native";
import { useSavePress } from "./useSavePress";

test("a press during a save causes another save, if the first one has left something unsaved", async () => {
  const ends: ((isAllSaved: boolean) => void)[] = [];
  const { result } = renderHook(() => useSavePress(() => new Promise((resolve) => ends.push(resolve))));
  const press = () => act(async () => result.current());
  const end = (isAllSaved: boolean) => act(async () => ends.at(-1)?.(isAllSaved));

  await press();
  await press();
  expect(ends).toHaveLength(1);
  await end(false);
  expect(ends).toHaveLength(2);
  await end(false);
  expect(ends).toHaveLength(2);

  await press();
  await press();
  await end(true);
  expect(ends).toHaveLength(3);
});
