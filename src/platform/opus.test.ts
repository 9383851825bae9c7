/*
 * Converts a real recording and made-up packets back and forth, comparing the packets rather than
 * the files' bytes.
 */
import { readFileSync } from "node:fs";
import { cafFromOgg, oggFromCaf, readCaf, readOgg, readWebm, writeOgg } from "./opus";

const voice = new Uint8Array(readFileSync("demo/messages/files/voice-en.ogg"));

test("Opus packets stay the same in Ogg and CAF files", () => {
  const sound = readOgg(voice);
  expect(sound.packets.length).toBeGreaterThan(50);
  expect(readCaf(cafFromOgg(voice)).packets).toEqual(sound.packets);
  expect(readOgg(oggFromCaf(cafFromOgg(voice))).packets).toEqual(sound.packets);
});

test("a packet that spans several Ogg segments is read whole", () => {
  // Lengths of 255 and 510 need a closing segment of 0 bytes. The fill values 4, 8 and 3 would
  // reveal bytes that slipped into a neighbour.
  const packets = [255, 510, 3].map((length) => new Uint8Array(length).fill(length % 251));
  expect(readOgg(writeOgg({ packets, channels: 1, preSkip: 312, rate: 48_000 })).packets).toEqual(packets);
});

test("a file without Opus sound is refused", () => {
  const text = new TextEncoder().encode("This is no sound, however long the text may be.");
  for (const read of [readOgg, readCaf, readWebm]) expect(() => read(text)).toThrow();
});
