import { readFile } from "./files.web";
import { oggFromWebm } from "./opus";

type Voice = typeof import("./VoiceToOgg");

/** Browsers record Opus, in a WebM file. */
export const toOgg: Voice["toOgg"] = async (recording) => {
  const ogg = oggFromWebm(new Uint8Array(await (await readFile(recording)).arrayBuffer()));
  return URL.createObjectURL(new Blob([ogg], { type: "audio/ogg" }));
};

export const VoiceToOgg: Voice["VoiceToOgg"] = () => [];

export const toPlayable: Voice["toPlayable"] = async (ogg) => ogg;
