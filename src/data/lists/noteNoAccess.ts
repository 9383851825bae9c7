import { FORBIDDEN } from "@/core/requests/httpStatus";
import type { RequestFailure } from "@/core/requests/requests";

/** Remembers a 403, so that the screen can tell the user. */
export function noteNoAccess(state: { noAccess: boolean }, { payload }: { payload: RequestFailure }) {
  if (payload.response?.status === FORBIDDEN) state.noAccess = true;
}
