/*
 * Tests the native `files` against a disk that is a map from path to content. A mocked download
 * writes the body of `mockAnswer` whatever the status, as a server's error page would be written.
 * The map isn't emptied between tests, so the first one, which compares the whole disk, has to run
 * before those that add files.
 */
import { Platform } from "react-native";
import { DownloadError } from "./DownloadError";
import { files } from "./files";

/**
 * Jest moves `jest.mock` above these constants and lets its factory use outer variables if their
 * names start with "mock". The factory's functions read them when called, by which time they are
 * set.
 */
const mockDisk = new Map<string, string>();
const mockAnswer = { status: 200, body: "" };
const mockShow = jest.fn();

jest.mock("react-native-blob-util", () => ({
  __esModule: true,
  default: {
    config: ({ path }: { path: string }) => ({
      fetch: async () => {
        mockDisk.set(path, mockAnswer.body);
        return { info: () => ({ status: mockAnswer.status }) };
      },
    }),
    fs: {
      dirs: { DocumentDir: "/documents", CacheDir: "/cache", LegacyDownloadDir: "/downloads" },
      exists: async (path: string) => mockDisk.has(path),
      unlink: async (path: string) => mockDisk.delete(path),
      mkdir: async (path: string) => void mockDisk.set(path, ""),
      cp: async (from: string, to: string) => void mockDisk.set(to, mockDisk.get(from) ?? ""),
      mv: async (from: string, to: string) => {
        mockDisk.set(to, mockDisk.get(from) ?? "");
        mockDisk.delete(from);
      },
    },
    android: { actionViewIntent: (path: string, type: string) => mockShow(path, type) },
  },
}));

afterEach(() => jest.restoreAllMocks());

const playAndroid = (version: number) => {
  jest.replaceProperty(Platform, "OS", "android" as never);
  jest.spyOn(Platform, "Version", "get").mockReturnValue(version);
};

test("a refused download leaves neither an error page nor half a file, and keeps an earlier one", async () => {
  const path = files.pathFor("report.xlsx");
  Object.assign(mockAnswer, { status: 200, body: "the report" });
  await files.download("https://store.example/report", path);
  Object.assign(mockAnswer, { status: 403, body: "no access" });
  // The body "no access" was written to "/documents/report.xlsx.part" by then. `download` removes
  // that part and leaves the finished file alone.
  await expect(files.download("https://store.example/report", path)).rejects.toEqual(new DownloadError(403));
  expect([...mockDisk]).toEqual([["/documents/report.xlsx", "the report"]]);
});

// The last name has 204 characters, of which the last 100 stay: 96 letters and ".pdf".
test.each([
  ["Отчёт за май (2).pdf", "Отчёт за май (2).pdf"],
  ["../../databases/users.db", "users.db"],
  ["a\\b\n.txt", "b.txt"],
  ["Готово?.pdf", "Готово.pdf"],
  [`${"Ж".repeat(200)}.pdf`, `${"Ж".repeat(96)}.pdf`],
])("the file name %j stays in its folder", (name, kept) => {
  expect(files.pathFor(name)).toBe(`/documents/${kept}`);
});

// "folder/" ends in an empty segment and "x/.." in "..", so both are refused by what follows the
// last slash.
test.each(["", "..", "folder/", "x/.."])("%j is refused as a file name", (name) => {
  expect(() => files.pathFor(name)).toThrow();
});

test("up to Android 9 a report with a Cyrillic name is copied to the downloads with its content", async () => {
  // Level 28 is below the 29 from which `MediaCollection` is used, which this mock doesn't have.
  playAndroid(28);
  mockDisk.set("/cache/report", "the report");
  const copy = await files.copyToDownloads("/cache/report", "Отчёт за май.csv", "text/csv");
  expect(mockDisk.get(copy)).toBe("the report");
});

test("Android offers all apps for a file whose type none of them handles", async () => {
  playAndroid(35);
  mockShow.mockRejectedValueOnce(new Error("No app installed")).mockResolvedValue(true);
  await files.open("/cache/price.docx", "application/octet-stream");
  expect(mockShow).toHaveBeenLastCalledWith("/cache/price.docx", "*/*");
  mockShow.mockRejectedValue(new Error("No app installed"));
  await expect(files.open("/cache/price.docx", "application/octet-stream")).rejects.toThrow("No app");
});
