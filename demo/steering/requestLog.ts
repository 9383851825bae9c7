import type { HonoRequest } from "hono";

interface SentRequest {
  method: string;
  host: string;
  path: string;
  query: [name: string, value: string][];
  headers: Record<string, string>;
  body: unknown;
  /** Undefined until the request is answered. */
  status?: number;
}

let sent: SentRequest[] = [];

export const sentRequests = () => sent;

export function forgetRequests() {
  sent = [];
}

/** Adds a request to the log. The caller sets the status later. */
export async function noteRequest(request: HonoRequest): Promise<SentRequest> {
  const { hostname, pathname, searchParams } = new URL(request.url);
  const noted: SentRequest = {
    method: request.method,
    host: hostname,
    path: pathname,
    query: [...searchParams],
    headers: request.header(),
    body: null,
  };
  sent.push(noted);
  noted.body = await bodyOf(request);
  return noted;
}

/** JSON and forms as objects, other texts as strings, files as their name, type and size. */
async function bodyOf(request: HonoRequest): Promise<unknown> {
  const type = request.header("Content-Type") ?? "";
  if (type.includes("multipart/form-data")) {
    const fields = await request.parseBody({ all: true });
    const shown = (value: unknown): unknown =>
      value instanceof File ? { name: value.name, type: value.type, size: value.size } : value;
    return Object.fromEntries(
      Object.entries(fields).map(([name, value]) => [name, Array.isArray(value) ? value.map(shown) : shown(value)]),
    );
  }
  // Not `text()`: the request caches what was read, and the route would get a corrupt picture.
  const bytes = await request.arrayBuffer();
  if (!bytes.byteLength) return null;
  if (/^(image|audio|video)/.test(type)) return { type, size: bytes.byteLength };
  const text = new TextDecoder().decode(bytes);
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
