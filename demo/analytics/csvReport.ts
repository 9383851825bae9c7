import type { Store } from "../base/store";
import { keepUpload } from "../site/uploads";

/** Creates a CSV file for spreadsheets, and gives its name, type and URL. */
export function csvReport<Row extends object>(store: Store, name: string, rows: Row[]) {
  const fields = Object.keys(rows[0] ?? {}) as (keyof Row)[];
  const lines = [fields, ...rows.map((row) => fields.map((field) => row[field]))];
  const text = lines.map((line) => line.map(cell).join(";")).join("\r\n");
  const file_file_name = `${name}.csv`;
  const file_content_type = "text/csv";
  // The byte order mark makes spreadsheets read the file as UTF-8.
  const file = new Blob([`\uFEFF${text}`], { type: file_content_type });
  return { file_file_name, file_content_type, url: keepUpload(store.account.main_host, file_file_name, file) };
}

const cell = (value: unknown) => `"${String(value ?? "").replaceAll('"', '""')}"`;
