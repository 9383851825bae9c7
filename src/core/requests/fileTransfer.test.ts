import { device } from "@/platform/device";
import { files } from "@/platform/files";
import { downloadFile } from "./fileTransfer";

jest.mock("@/platform/device", () => ({ device: { os: "android" } }));
jest.mock("@/platform/files", () => ({
  files: {
    pathFor: (name: string) => `cache/${name}`,
    download: jest.fn(),
    copyToDownloads: jest.fn(async (_, name) => `content://downloads/${name}`),
  },
}));

test("a report is found among Android's downloads, and in the app's documents on an iPhone", async () => {
  const report = ["report.pdf", "application/pdf", "https://mugs.example/report"] as const;
  expect(await downloadFile(...report)).toBe("content://downloads/report.pdf");
  Object.assign(device, { os: "ios" });
  expect(await downloadFile(...report)).toBe("cache/report.pdf");
});

test("a refused download leaves nothing among the downloads", async () => {
  jest.mocked(files.download).mockRejectedValueOnce(new Error("404"));
  jest.mocked(files.copyToDownloads).mockClear();
  await expect(downloadFile("report.pdf", "application/pdf", "https://mugs.example/gone")).rejects.toThrow("404");
  expect(files.copyToDownloads).not.toHaveBeenCalled();
});
