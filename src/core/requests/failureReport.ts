import type { RequestFailure } from "./requests";

/** A failed request in the form that crash reports need: the message describes it as JSON. */
export class HttpError extends Error {
  override name = "HttpError";
}

interface FailedAction {
  type?: string;
  action_type?: string;
  payload?: RequestFailure;
  meta?: unknown;
}

/** Describes request and answer by their fields' names and types: the values may be personal data or secrets. */
export function createHttpErrorFromRejectedAction(action: FailedAction): HttpError {
  const { code, name, message, config, response } = action.payload ?? {};
  return new HttpError(
    JSON.stringify({
      action_type: action.type ?? action.action_type,
      error_code: code,
      error_name: name,
      // Errors of JSON parsers quote the text.
      error_message: message?.replace(/"[^"]*"/g, '"…"'),
      meta: shapeOf(action.meta),
      req_config: config && {
        method: config.method,
        url: pathOf(config.url),
        params: shapeOf(config.params),
        data: shapeOf(parse(config.data)),
      },
      response: response && { status: response.status, data: shapeOf(response.data) },
    }),
  );
}

/** The names of all fields with the types of their values: {title: "text", prices: ["number"]}. */
function shapeOf(value: unknown, depth = 0): unknown {
  if (typeof value === "string") return value && "text";
  if (typeof value !== "object" || value === null) return typeof value === "number" ? "number" : value;
  if (depth > 6) return "…";
  if (Array.isArray(value)) return value.slice(0, 1).map((item) => shapeOf(item, depth + 1));
  const fields = Object.entries(value).map(([name, part]) => [isName(name) ? name : "…", shapeOf(part, depth + 1)]);
  return Object.fromEntries(fields);
}

/** The keys of a record may be phone numbers, and parts of a path may be tokens. Both are left out. */
const isName = (text: string) => /^([a-z_.[\]-]*|[\w.]{1,12})$/i.test(text);

const pathOf = (url = "") =>
  url
    .replace(/^[a-z]+:\/\/[^/]*|[?#].*$/gi, "")
    .split("/")
    .map((part) => (isName(part) ? part : "…"))
    .join("/");

function parse(body: unknown): unknown {
  try {
    return typeof body === "string" ? JSON.parse(body) : body;
  } catch {
    return body;
  }
}
