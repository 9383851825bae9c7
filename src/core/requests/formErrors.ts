import { strings } from "@/texts/strings";

/** The errors of a refused save, by field name, dotted path or "field_<id>". */
export type ValidationErrors = Record<string, unknown>;

export interface OrderErrors {
  client?: string;
  clientErrors?: Record<string, string>;
  [field: string]: string | Record<string, string> | undefined;
}

const cutBeforeBreak = [
  "delivery_variant_id",
  "payment_gateway_id",
  "items",
  "minimum_price",
  "shipping_address.phone",
  "shipping_address.name",
];
const clientMustBeChosen = ["client.phone", "name", "phone"];
const clientFields = [...clientMustBeChosen, "middlename", "surname", "email"];

export function formatOrderErrors(errors: ValidationErrors): OrderErrors {
  const result: OrderErrors = {};
  for (const [key, messages] of Object.entries(errors)) {
    const message = firstMessage(messages);
    if (cutBeforeBreak.includes(key)) result[key] = message.split("<br", 1)[0];
    if (clientMustBeChosen.includes(key)) result.client = strings.chooseClient;
    if (clientFields.includes(key)) {
      result.client ??= strings.errors.clientHasErrors;
      result.clientErrors = { ...result.clientErrors, [key === "client.phone" ? "phone" : key]: message };
    }
    if (key === "order_lines.quantity") result.quantity = Array.isArray(messages) ? messages.join("\n") : message;
    if (key === "address" || key === "country") result[key] = message;
    const fieldId = key.split("field_")[1];
    if (fieldId) result[fieldId] = message;
  }
  return result;
}

export function formatProductErrors(errors: ValidationErrors): Record<string, string> {
  const shown = { title: "title", "variants.price": "price", "variants.options": "options" };
  return Object.fromEntries(
    Object.entries(shown).flatMap(([key, name]) => (key in errors ? [[name, firstMessage(errors[key])]] : [])),
  );
}

export function formatVariantErrors(errors: ValidationErrors): Record<string, unknown> {
  return Object.fromEntries(
    Object.entries(errors).map(([key, messages]) => [
      key.slice(key.lastIndexOf(".") + 1),
      Array.isArray(messages) ? messages.join(",") : messages,
    ]),
  );
}

const firstMessage = (messages: unknown) => String(Array.isArray(messages) ? (messages[0] ?? "") : (messages ?? ""));
