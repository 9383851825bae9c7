/*
 * Checks how `toAttachmentFile` turns both forms of attachment, those with a `url` and those with
 * a `path`, into one, and which view type follows from the result.
 */
import { TICKETS_DOMAIN } from "@/core/requests/addresses";
import { getAttachmentType } from "@/data/messages/attachments";
import { toAttachmentFile } from "./attachmentFile";

// Nothing tested here touches files, so an empty object is enough to stand in for the platform
// module.
jest.mock("@/platform/files", () => ({ files: {} }));

/**
 * The token contains a slash, to show that it is encoded: "a/b" has to arrive as "a%2Fb".
 */
const ofTicket = (name: string, url = "/files/7") => toAttachmentFile({ id: 1, name, url, size: 2048 }, "a/b");

test("a ticket's file is fetched with the user's token, and only from the ticket service", () => {
  expect(ofTicket("scan.png")).toMatchObject({
    path: `${TICKETS_DOMAIN}/files/7?d=a%2Fb`,
    content_type: "image/png",
    byte_size: 2048,
  });
  // Simply appended, ".evil.example/x" would extend the host name to a different host, which would
  // then receive the token. An empty path is expected instead.
  for (const url of ["//evil.example/x", ".evil.example/x", "https://evil.example"]) {
    expect(ofTicket("scan.png", url).path).toBe("");
  }
});

// With an empty content type the file name decides, in upper or lower case. A QuickTime video is
// expected as a plain file.
test.each([
  ["audio/ogg; codecs=opus", "voice.ogg", "audio"],
  ["image/heic", "a.heic", "image"],
  ["video/quicktime", "a.mov", "file"],
  ["", "film.mp4", "video"],
  ["", "report.PDF", "file"],
  ["application/pdf", "a.pdf", "file"],
])("%j named %s is shown as %s", (content_type, filename, type) => {
  // Only `size` is given, so the check of 5 also covers the fallback for a missing `byte_size`.
  const file = toAttachmentFile({ id: 1, path: "https://a.example/1", filename, content_type, size: 5 });
  expect([getAttachmentType(file), file.byte_size]).toEqual([type, 5]);
});
