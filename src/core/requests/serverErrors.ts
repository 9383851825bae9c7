import { htmlTexts } from "@/platform/htmlTexts";
import { strings } from "@/texts/strings";

/** The error message for a refused request: its body is a text, a list, messages by field, or has these in `errors`. */
export function buildTitle(body: unknown): string {
  if (!body) return strings.ticketFailure;
  if (typeof body === "string") return `${strings.ticketFailure}: ${body}`;
  if (typeof body !== "object") return strings.ticketFailure;
  try {
    return joinMessages(Array.isArray(body) ? body : listMessages(body));
  } catch {
    return strings.unproccesableError;
  }
}

function listMessages(body: object): unknown[] {
  const errors = "errors" in body ? body.errors : undefined;
  if (!errors) return Object.values(body);
  return typeof errors === "string" ? [errors] : Object.values(errors);
}

function joinMessages(messages: unknown[]): string {
  const byKey = new Map<string, string>();
  for (const message of messages) {
    const { length } = message as { length?: number };
    if (!length) continue;
    const key = Array.isArray(message) ? message.join("") : String(message);
    if (!byKey.has(key)) byKey.set(key, String(message));
  }
  const texts = [...byKey.values()];
  return texts.length > 1
    ? `${strings.ticketFailureMany}: ${texts.join(", ")}`
    : `${strings.ticketFailure}: ${texts.join("")}`;
}

/** The text of a message that may be HTML, without its links. */
export const parseHtml = (html: string) =>
  htmlTexts(html.replace(/<a[^>]*>[^>]*>/g, ""))
    .filter((text) => text.replace(/[\r\n]/g, ""))
    .join(" ");
