/*
 * Checks the limit of `pickDocuments` with a picker that returns three files whatever limit it
 * gets.
 */
import { filePicker } from "@/platform/filePicker";
import { Toast } from "./notices/toast";
import { pickDocuments } from "./pickFiles";

test("only as many files as allowed are taken, and a toast says so", async () => {
  const files = ["a", "b", "c"].map((uri) => ({ uri }));
  jest.spyOn(filePicker, "documents").mockResolvedValue(files);
  const tell = jest.spyOn(Toast, "showNormal").mockImplementation();
  expect(await pickDocuments(3)).toEqual(files);
  expect(tell).not.toHaveBeenCalled();
  // The picker ignores the limit, so `pickDocuments` itself has to cut the list to "a" and "b".
  expect(await pickDocuments(2)).toEqual(files.slice(0, 2));
  expect(tell).toHaveBeenCalledWith("Added: 2. No more files fit.");
});
