import { hostOf } from "../base/hosts";
import { messageRoutes } from "./session";

/** Files that customers and the store have sent each other. */
const samples = {
  "voice.wav": { type: "audio/wav", content: hum(3) },
  "sizes.txt": { type: "text/plain", content: Buffer.from("S 250 ml\nM 350 ml\nL 450 ml\n") },
};

export const sampleFile = (name: keyof typeof samples) => ({
  filename: name,
  content_type: samples[name].type,
  byte_size: samples[name].content.length,
  path: `http://${hostOf("messages")}/samples/${name}`,
});

export const sampleRoutes = messageRoutes();

for (const [name, { type, content }] of Object.entries(samples)) {
  sampleRoutes.get(`/samples/${name}`, ({ body }) => body(new Uint8Array(content), 200, { "Content-Type": type }));
}

/** Somebody hums: a sound file of 8,000 bytes a second. */
function hum(seconds: number) {
  const rate = 8000;
  const size = seconds * rate;
  const head = Buffer.alloc(44);
  head.write("RIFF");
  head.writeUInt32LE(36 + size, 4);
  head.write("WAVEfmt ", 8);
  head.writeUInt32LE(16, 16);
  // One channel of plain samples, a byte each.
  head.writeUInt16LE(1, 20);
  head.writeUInt16LE(1, 22);
  head.writeUInt32LE(rate, 24);
  head.writeUInt32LE(rate, 28);
  head.writeUInt16LE(1, 32);
  head.writeUInt16LE(8, 34);
  head.write("data", 36);
  head.writeUInt32LE(size, 40);
  const tones = [262, 330, 392, 330, 294, 262];
  const wave = Uint8Array.from({ length: size }, (_, at) => {
    const tone = tones[Math.floor((at / size) * tones.length)] ?? 0;
    return 128 + 50 * Math.sin((2 * Math.PI * tone * at) / rate);
  });
  return Buffer.concat([head, wave]);
}
