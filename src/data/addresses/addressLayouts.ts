import type { Field } from "@/core/dictionaries";
import { ADDRESS_DESTINY } from "../fields";

/** Street, house and flat apart. */
export const SEPARATED_ADDRESS = 0;
/** The address in one line. */
export const INLINE_ADDRESS = 1;

/** How the store wants addresses to be entered. */
export function getAddressType(fields: readonly Field[]) {
  const isInline = fields.some(
    ({ destiny, system_name, active }) => destiny === ADDRESS_DESTINY && system_name === "address" && active,
  );
  return isInline ? INLINE_ADDRESS : SEPARATED_ADDRESS;
}
