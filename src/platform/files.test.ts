import { DownloadError } from "./DownloadError";
import { files } from "./files";

const mockDisk = new Map<string, string>();
const mockAnswer = { status: 200, body: "" };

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
      dirs: { DocumentDir: "/documents", CacheDir: "/cache" },
      exists: async (path: string) => mockDisk.has(path),
      unlink: async (path: string) => mockDisk.delete(path),
      mv: async (from: string, to: string) => {
        mockDisk.set(to, mockDisk.get(from) ?? "");
        mockDisk.delete(from);
      },
    },
  },
}));

test("a refused download leaves neither an error page nor half a file, and keeps an earlier one", async () => {
  const path = files.pathFor("report.xlsx");
  Object.assign(mockAnswer, { status: 200, body: "the report" });
  await files.download("https://store.example/report", path);
  Object.assign(mockAnswer, { status: 403, body: "no access" });
  await expect(files.download("https://store.example/report", path)).rejects.toEqual(new DownloadError(403));
  expect([...mockDisk]).toEqual([["/documents/report.xlsx", "the report"]]);
});

test.each([
  ["Отчёт за май (2).pdf", "Отчёт за май (2).pdf"],
  ["../../databases/users.db", "users.db"],
  ["a\\b\n.txt", "b.txt"],
])("the name %j can't lead out of the folder", (name, kept) => {
  expect(files.pathFor(name)).toBe(`/documents/${kept}`);
});

test.each(["", "..", "folder/", "x/.."])("%j is no name for a file", (name) => {
  expect(() => files.pathFor(name)).toThrow();
});
