import type { Store } from "../base/store";
import { keepUpload } from "../site/uploads";

/** Makes a table that spreadsheets open, and tells where it lies. */
export function csvReport<Row extends object>(store: Store, name: string, rows: Row[]) {
  const fields = Object.keys(rows[0] ?? {}) as (keyof Row)[];
  const lines = [fields, ...rows.map((row) => fields.map((field) => row[field]))];
  const text = lines.map((line) => line.map(cell).join(";")).join("\r\n");
  const file_file_name = `${name}.csv`;
  const file_content_type = "text/csv";
  // The mark at the beginning says that it is Unicode.
  const file = new Blob([`\uFEFF${text}`], { type: file_content_type });
  return { file_file_name, file_content_type, url: keepUpload(store.account.main_host, file_file_name, file) };
}

const cell = (value: unknown) => `"${String(value ?? "").replaceAll('"', '""')}"`;
