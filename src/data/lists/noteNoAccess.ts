import { FORBIDDEN } from "@/core/requests/httpStatus";
import type { RequestFailure } from "@/core/requests/requests";

/** Remembers that the user may not see what the slice holds. */
export function noteNoAccess(state: { noAccess: boolean }, { payload }: { payload: RequestFailure }) {
  if (payload.response?.status === FORBIDDEN) state.noAccess = true;
}
