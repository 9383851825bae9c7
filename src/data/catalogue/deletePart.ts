import { Toast } from "@/core/notices/toast";
import type { CompoundAction } from "@/core/state";
import { takeStep } from "@/core/work";
import { strings } from "@/texts/strings";

/** Deletes a part of a product, such as "images/12". Until the answer comes, a second call does nothing. */
export const deletePart =
  (part: string, request: CompoundAction<Promise<unknown>>): CompoundAction<Promise<void>> =>
  (dispatch) => {
    const remove = async () => {
      await dispatch(request);
      Toast.showNormal(strings.successResponse);
    };
    // Failed requests need no handling: the user has seen the error.
    return dispatch(takeStep([part], remove)).catch(() => undefined);
  };
