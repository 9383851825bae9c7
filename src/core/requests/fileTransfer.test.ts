import { device } from "@/platform/device";
import { files } from "@/platform/files";
import { permissions } from "@/platform/permissions";
import { downloadFile } from "./fileTransfer";

jest.mock("@/platform/device", () => ({ device: { languageTag: "en-US" } }));
jest.mock("@/platform/permissions", () => ({ permissions: { request: jest.fn() } }));
jest.mock("@/platform/files", () => ({
  files: {
    pathFor: (name: string) => `cache/${name}`,
    download: jest.fn(),
    copyToDownloads: jest.fn(async (_, name) => `content://downloads/${name}`),
  },
}));

const report = ["report.pdf", "application/pdf", "https://mugs.example/report"] as const;
const newAndroid = { os: "android", androidLevel: 29 };
const oldAndroid = { os: "android", androidLevel: 28 };

test.each([
  ["Android's downloads", newAndroid, false, "content://downloads/report.pdf", 0],
  ["an old Android's downloads, if allowed", oldAndroid, true, "content://downloads/report.pdf", 1],
  ["the app's cache, if not", oldAndroid, false, "cache/report.pdf", 1],
  ["the documents of an iPhone", { os: "ios", androidLevel: 0 }, false, "cache/report.pdf", 0],
])("a report is saved to %s", async (_, phone, isAllowed, address, questions) => {
  Object.assign(device, phone);
  const ask = jest.mocked(permissions.request).mockReset().mockResolvedValue(isAllowed);
  expect(await downloadFile(...report)).toBe(address);
  expect(ask).toHaveBeenCalledTimes(questions);
});

test("a refused download copies nothing to the downloads", async () => {
  Object.assign(device, newAndroid);
  jest.mocked(files.download).mockRejectedValueOnce(new Error("404"));
  jest.mocked(files.copyToDownloads).mockClear();
  await expect(downloadFile(...report)).rejects.toThrow("404");
  expect(files.copyToDownloads).not.toHaveBeenCalled();
});
