import { useEffect } from "react";
import { readFile } from "./files.web";
import { oggFromWebm } from "./opus";

type Voice = typeof import("./VoiceToOgg");

/** Browsers record Opus, in a file of their own. */
export const VoiceToOgg: Voice["VoiceToOgg"] = ({ recording, name, onDone }) => {
  useEffect(() => {
    const convert = async () => {
      const ogg = oggFromWebm(new Uint8Array(await (await readFile(recording)).arrayBuffer()));
      const path = URL.createObjectURL(new Blob([ogg], { type: "audio/ogg" }));
      onDone({ path, filename: `${name}.ogg`, content_type: "audio/ogg" });
    };
    convert().catch(() => onDone({ path: recording, filename: `${name}.webm`, content_type: "audio/webm" }));
  }, [recording]);
  return undefined;
};

export const toPlayable: Voice["toPlayable"] = async (ogg) => ogg;
