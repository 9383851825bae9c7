/** Opus sound from a file of any type. Converting the file takes milliseconds, since the packets aren't decoded. */
export interface Opus {
  packets: Uint8Array[];
  channels: number;
  /** The number of samples to skip at the start. */
  preSkip: number;
  /**
   * Written to Ogg as it was read. CAF files get 48,000 instead, the rate at which `samplesIn`
   * counts.
   */
  rate: number;
}

export const oggFromCaf = (caf: Uint8Array) => writeOgg(readCaf(caf));
export const oggFromWebm = (webm: Uint8Array) => writeOgg(readWebm(webm));
/** iPhones play Opus only in CAF files. */
export const cafFromOgg = (ogg: Uint8Array) => writeCaf(readOgg(ogg));

const noSound = () => new Error("There is no Opus sound in this file");

const ascii = (text: string) => Uint8Array.from(text, (letter) => letter.charCodeAt(0));

const textAt = (bytes: Uint8Array, at: number, length: number) =>
  String.fromCharCode(...bytes.subarray(at, at + length));

/**
 * The offset matters: a subarray shares its buffer, and a view of the buffer alone would start at
 * the wrong byte.
 */
const viewOf = ({ buffer, byteOffset, byteLength }: Uint8Array) => new DataView(buffer, byteOffset, byteLength);

function join(parts: Uint8Array[]): Uint8Array<ArrayBuffer> {
  const whole = new Uint8Array(parts.reduce((sum, { length }) => sum + length, 0));
  let at = 0;
  for (const part of parts) {
    whole.set(part, at);
    at += part.length;
  }
  return whole;
}

/** The number of samples in a packet, at 48 kHz. Its first byte contains the length and number of its frames. */
function samplesIn(packet: Uint8Array): number {
  const [first = 0, second = 0] = packet;
  // A first byte of 120 gives mode 15, so 960 samples, and its low two bits 0 mean one frame: 960
  // in all. With low bits 3, the second byte holds the number of frames.
  const mode = first >> 3;
  const lengths = mode < 12 ? [480, 960, 1920, 2880] : mode < 16 ? [480, 960] : [120, 240, 480, 960];
  const frames = [1, 2, 2, second & 63];
  return (lengths[mode % lengths.length] ?? 0) * (frames[first & 3] ?? 0);
}

/** Reads the header "OpusHead", which Ogg and WebM files share. */
function readHead(head: Uint8Array | undefined): Omit<Opus, "packets"> {
  if (!head || head.length < 19 || textAt(head, 0, 8) !== "OpusHead") throw noSound();
  const view = viewOf(head);
  // Ogg and WebM store these numbers with the low byte first, unlike CAF.
  return { channels: view.getUint8(9), preSkip: view.getUint16(10, true), rate: view.getUint32(12, true) };
}

const PAGE_HEAD = 27;

/**
 * Collects segments in `begun` until one is shorter than 255 bytes. Since `begun` outlives the
 * page, a packet may go on in the next one. Reading stops where no page begins; without any page,
 * `readHead` throws.
 */
export function readOgg(bytes: Uint8Array): Opus {
  const packets: Uint8Array[] = [];
  let begun: Uint8Array[] = [];
  for (let at = 0; at + PAGE_HEAD <= bytes.length && textAt(bytes, at, 4) === "OggS"; ) {
    const pieces = bytes.subarray(at + PAGE_HEAD, at + PAGE_HEAD + (bytes[at + PAGE_HEAD - 1] ?? 0));
    at += PAGE_HEAD + pieces.length;
    for (const size of pieces) {
      begun.push(bytes.subarray(at, at + size));
      at += size;
      // After a segment of 255 bytes the packet continues.
      if (size === 255) continue;
      packets.push(join(begun));
      begun = [];
    }
  }
  // The first packet is the header and the second holds the tags, which are dropped.
  const [head, , ...sound] = packets;
  return { packets: sound, ...readHead(head) };
}

/**
 * A page counts its segments in one byte, so 255 is the limit. 50 packets of up to 1,274 bytes
 * take at most 5 segments each: 250.
 */
const PACKETS_A_PAGE = 50;

export function writeOgg({ packets, channels, preSkip, rate }: Opus): Uint8Array<ArrayBuffer> {
  // The nine zero bytes hold the skip and the rate, set below, then gain and channel mapping,
  // which stay 0. This makes up the 19 bytes that `readHead` demands.
  const head = join([ascii("OpusHead"), Uint8Array.of(1, channels), new Uint8Array(9)]);
  viewOf(head).setUint16(10, preSkip, true);
  viewOf(head).setUint32(12, rate, true);
  const tags = join([ascii("OpusTags"), new Uint8Array(8)]);

  const pages = [oggPage([head], { number: 0, flags: 2 }), oggPage([tags], { number: 1 })];
  let samples = 0;
  for (let at = 0; at < packets.length; at += PACKETS_A_PAGE) {
    const some = packets.slice(at, at + PACKETS_A_PAGE);
    // A page carries the running total up to its end, not its own length: with packets of 960
    // samples, 48,000 and then 96,000.
    samples += some.reduce((sum, packet) => sum + samplesIn(packet), 0);
    const isLast = at + PACKETS_A_PAGE >= packets.length;
    pages.push(oggPage(some, { samples, number: pages.length, flags: isLast ? 4 : 0 }));
  }
  return join(pages);
}

function oggPage(packets: Uint8Array[], { samples = 0, number = 0, flags = 0 }): Uint8Array {
  // A packet of 600 bytes becomes 255, 255, 90. One of 510 becomes 255, 255, 0: without the 0 it
  // would run on into the next packet.
  const pieces = packets.flatMap(({ length }) => [...Array(Math.floor(length / 255)).fill(255), length % 255]);
  const page = join([ascii("OggS"), new Uint8Array(PAGE_HEAD - 4), Uint8Array.from(pieces), ...packets]);
  const view = viewOf(page);
  view.setUint8(5, flags);
  view.setUint32(6, samples, true);
  // The stream's serial number, which can be any.
  view.setUint32(14, 1, true);
  view.setUint32(18, number, true);
  view.setUint8(PAGE_HEAD - 1, pieces.length);
  // Has to come last: the checksum covers the whole page, with its own four bytes still 0.
  view.setUint32(22, checksum(page), true);
  return page;
}

const checksums = Uint32Array.from({ length: 256 }, (_, byte) => {
  // The byte sits in the top bits of a signed number, so a negative value means that the bit about
  // to be shifted out is 1. Byte 1 ends as 0x04c11db7.
  let value = byte << 24;
  for (let bit = 0; bit < 8; bit++) value = (value << 1) ^ (value < 0 ? 0x04c11db7 : 0);
  return value;
});

/**
 * Starts at 0 and inverts nothing, so zlib's `crc32` can't replace it. The `>>> 0` keeps the sum
 * unsigned.
 */
const checksum = (bytes: Uint8Array) =>
  bytes.reduce((sum, byte) => ((sum << 8) ^ (checksums[((sum >>> 24) ^ byte) & 255] ?? 0)) >>> 0, 0);

export function readCaf(bytes: Uint8Array): Opus {
  const view = viewOf(bytes);
  // Maps each chunk's name to the start of its content, so the order of the chunks doesn't matter.
  // The content starts at byte 20 or later, hence 0 can't be a valid place.
  const chunks: Record<string, number> = {};
  for (let at = 8; at + 12 <= bytes.length; ) {
    chunks[textAt(bytes, at, 4)] = at + 12;
    // The last chunk may have the size -1: up to the end of the file.
    at += 12 + (view.getInt32(at + 4) < 0 ? bytes.length : view.getUint32(at + 8));
  }
  const { desc, data, pakt } = chunks;
  if (!desc || !data || !pakt || textAt(bytes, desc + 8, 4) !== "opus") throw noSound();

  const packets: Uint8Array[] = [];
  // The sound follows a four-byte edit count; the packet sizes follow the 24 bytes of numbers in
  // "pakt".
  let start = data + 4;
  let at = pakt + 24;
  for (let left = view.getUint32(pakt + 4); left > 0; left--) {
    let size = 0;
    let byte: number;
    do {
      byte = view.getUint8(at++);
      // Seven bits per byte, high ones first, and a top bit of 1 means more to come: 130, 44 is 2
      // * 128 + 44 = 300.
      size = size * 128 + (byte & 127);
    } while (byte > 127);
    packets.push(bytes.slice(start, start + size));
    start += size;
  }
  return {
    packets,
    channels: view.getUint32(desc + 24),
    preSkip: view.getUint32(pakt + 16),
    rate: view.getFloat64(desc),
  };
}

function writeCaf({ packets, channels, preSkip }: Opus): Uint8Array<ArrayBuffer> {
  const [first] = packets;
  if (!first) throw noSound();
  // The format has one duration for all packets, so they must be as long as the first.
  const samples = samplesIn(first);

  const desc = new Uint8Array(32);
  viewOf(desc).setFloat64(0, 48_000);
  desc.set(ascii("opus"), 8);
  viewOf(desc).setUint32(20, samples);
  viewOf(desc).setUint32(24, channels);

  const pakt = new Uint8Array(24);
  viewOf(pakt).setUint32(4, packets.length);
  // The samples to be heard: 100 packets of 960 with a skip of 312 leave 95,688.
  viewOf(pakt).setUint32(12, packets.length * samples - preSkip);
  viewOf(pakt).setUint32(16, preSkip);
  // The reverse of the loop in `readCaf`: 300 becomes 130, 44. Two bytes reach up to 16,383.
  const sizes = packets.flatMap(({ length }) => (length > 127 ? [(length >> 7) | 128, length & 127] : [length]));

  return join([
    ascii("caff"),
    Uint8Array.of(0, 1, 0, 0),
    cafChunk("desc", desc),
    cafChunk("pakt", pakt, Uint8Array.from(sizes)),
    cafChunk("data", new Uint8Array(4), ...packets),
  ]);
}

function cafChunk(name: string, ...parts: Uint8Array[]): Uint8Array {
  const body = join(parts);
  // Sizes take eight bytes, high ones first; the upper four stay 0.
  const size = new Uint8Array(8);
  viewOf(size).setUint32(4, body.length);
  return join([ascii(name), size, body]);
}

/** The ids of elements that contain others: segment, tracks, track, cluster and block group. */
const holders = [0x18538067, 0x1654ae6b, 0xae, 0x1f43b675, 0xa0];
const CODEC = 0x63a2;
/**
 * `read` skips their first four bytes (track, time and flags) and takes the rest as one packet.
 */
const blocks = [0xa3, 0xa1];

export function readWebm(bytes: Uint8Array): Opus {
  const packets: Uint8Array[] = [];
  let head: Uint8Array | undefined;

  /** The leading zero bits of a number's first byte tell its length. */
  const lengthAt = (at: number) => Math.clz32(bytes[at] ?? 0) - 23;
  // Ids keep their length bits (mask 255), sizes drop them: 0x41 0x00 is two bytes long, and 1 *
  // 256 + 0 = 256. Multiplying, unlike shifting, isn't limited to 32 bits.
  const numberAt = (at: number, mask: number) => {
    let value = (bytes[at] ?? 0) & mask;
    for (let place = 1; place < lengthAt(at); place++) value = value * 256 + (bytes[at + place] ?? 0);
    return value;
  };

  const read = (from: number, to: number) => {
    for (let at = from; at < to; ) {
      const id = numberAt(at, 255);
      const sizeAt = at + lengthAt(at);
      // Eight bytes give 56 bits, more than a number holds exactly. An unknown size is still
      // recognized, as both sides of the comparison round to 2 ** 56.
      const bits = 7 * lengthAt(sizeAt);
      const size = numberAt(sizeAt, 255 >> lengthAt(sizeAt));
      const start = sizeAt + lengthAt(sizeAt);
      // If all bits are set, the size is unknown: up to the end.
      const end = size === 2 ** bits - 1 ? to : Math.min(start + size, to);
      // Ids are matched at any depth. A cluster of unknown size therefore takes in the following
      // clusters, which are read as its children.
      if (holders.includes(id)) read(start, end);
      else if (id === CODEC) head = bytes.slice(start, end);
      else if (blocks.includes(id)) packets.push(bytes.slice(start + 4, end));
      at = end;
    }
  };
  read(0, bytes.length);
  return { packets, ...readHead(head) };
}
