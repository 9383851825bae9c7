import type { RequestFailure } from "./requests";

/** A failed request as the crash-report services take it: its message is the failure's description as JSON. */
export class HttpError extends Error {
  override name = "HttpError";
}

interface FailedAction {
  type?: string;
  action_type?: string;
  payload?: RequestFailure;
  meta?: unknown;
}

/** Describes a failed request, without what could sign somebody in. */
export function createHttpErrorFromRejectedAction(action: FailedAction): HttpError {
  const { code, name, message, config, request, response } = action.payload ?? {};
  return new HttpError(
    writeSafely({
      action_type: action.type ?? action.action_type,
      error_code: code,
      error_name: name,
      error_message: message,
      meta: action.meta,
      req_config: config,
      request,
      response: response && without(response, "config", "request"),
    }),
  );
}

const without = (record: object, ...names: string[]) =>
  Object.fromEntries(Object.entries(record).filter(([name]) => !names.includes(name)));

// Besides secrets, what the phone's request measures of itself.
const leftOut = /token|authorization|password|cookie|^code$|^identifier$|^continue$|^_perf/i;
const secretInText =
  /((?:[?&]|")(?:[\w-]*token|d|code|identifier|continue)"?\s*[=:]\s*"?)[^&"\s]+|(login\/|Bearer )[\w.-]+/gi;

/** JSON without secrets; what can't be written (an object within itself, a getter that throws) is left out. */
function writeSafely(description: object): string {
  const parents: unknown[] = [];
  const clean = (value: unknown, key = ""): unknown => {
    if (leftOut.test(key)) return undefined;
    if (typeof value === "string") return value.replace(secretInText, "$1$2…");
    if (typeof value === "bigint") return String(value);
    if (typeof value !== "object" || value === null) return value;
    if (parents.includes(value) || parents.length > 8) return undefined;
    parents.push(value);
    const copy = Array.isArray(value)
      ? value.map((item) => clean(item))
      : Object.fromEntries(Object.keys(value).map((name) => [name, clean(read(value, name), name)]));
    parents.pop();
    return copy;
  };
  return JSON.stringify(clean(description));
}

function read(record: object, name: string): unknown {
  try {
    return (record as Record<string, unknown>)[name];
  } catch {
    return undefined;
  }
}
