import { fieldErrors } from "./failures";
import { nextId, state } from "./state";

/** A file that a message can name. */
export interface StoredFile {
  id: number;
  signed_id: string;
  filename: string;
  content_type: string;
  byte_size: number;
  /** Where it can be fetched; nowhere before its content has come. */
  path: string | null;
}

export function addFile(file: Omit<StoredFile, "id" | "signed_id">): StoredFile {
  const id = nextId(state.files);
  const stored = { id, signed_id: Buffer.from(`file ${id}`).toString("base64url"), ...file };
  state.files[id] = stored;
  return stored;
}

/** The files behind the ids that a message came with, each either signed or plain. */
export function filesOf(ids: unknown): (StoredFile & { path: string })[] {
  return (Array.isArray(ids) ? ids : []).map((id) => {
    const file = Object.values(state.files).find((one) => one.signed_id === id || one.id === id);
    if (!file?.path) throw fieldErrors({ attachments: ["were not uploaded"] });
    return { ...file, path: file.path };
  });
}
