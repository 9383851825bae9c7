import { fieldErrors } from "./failures";
import { nextId, state } from "./state";

/** A file that messages and tickets refer to by id. */
export interface StoredFile {
  id: number;
  signed_id: string;
  filename: string;
  content_type: string;
  byte_size: number;
  /** The path for downloads; null until the content is uploaded. */
  path: string | null;
}

export function addFile(file: Omit<StoredFile, "id" | "signed_id">): StoredFile {
  const id = nextId(state.files);
  const stored = { id, signed_id: Buffer.from(`file ${id}`).toString("base64url"), ...file };
  state.files[id] = stored;
  return stored;
}

/** Finds files by their ids or signed ids. Throws a 422 if one isn't uploaded. */
export function filesOf(ids: unknown): (StoredFile & { path: string })[] {
  return (Array.isArray(ids) ? ids : []).map((id) => {
    const file = Object.values(state.files).find((one) => one.signed_id === id || one.id === id);
    if (!file?.path) throw fieldErrors({ attachments: ["were not uploaded"] });
    return { ...file, path: file.path };
  });
}
