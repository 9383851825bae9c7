import type { Field } from "@/core/dictionaries";
import { ADDRESS_DESTINY } from "../fields";

/** Separate inputs for street, house and flat. */
export const SEPARATED_ADDRESS = 0;
/** One input for street, house and flat. */
export const INLINE_ADDRESS = 1;

/** The layout that the store's settings ask for. */
export function getAddressType(fields: readonly Field[]) {
  const isInline = fields.some(
    ({ destiny, system_name, active }) => destiny === ADDRESS_DESTINY && system_name === "address" && active,
  );
  return isInline ? INLINE_ADDRESS : SEPARATED_ADDRESS;
}
