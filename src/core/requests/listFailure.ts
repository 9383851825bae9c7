import { FORBIDDEN, NOT_FOUND } from "./httpStatus";
import type { RequestFailure } from "./requests";

/** Why something can't be shown. "gone" means that it was deleted. */
export type ListFailure = "offline" | "noAccess" | "gone" | "failed";

export function reasonOf({ response }: RequestFailure): ListFailure {
  if (!response) return "offline";
  if (response.status === NOT_FOUND) return "gone";
  return response.status === FORBIDDEN ? "noAccess" : "failed";
}
