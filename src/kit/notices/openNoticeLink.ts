import { navigateByText } from "@/core/navigation";
import { openBackOfficePath } from "@/core/navigation/backOffice";
import { isStoreAddress } from "@/core/session/accounts";
import type { CompoundAction } from "@/core/state";
import { canOpenUrl, openUrl } from "@/platform/links";

/** Opens a link of a notice: a screen of the app, a page of the store with the user signed in, or another app. */
export const openNoticeLink =
  (link: string): CompoundAction<Promise<void>> =>
  async (dispatch, getState) => {
    if (link.startsWith(APP_SCHEME)) openScreen(link);
    else if (link.startsWith("/admin") || isStoreAddress(link, getState()))
      await dispatch(openBackOfficePath(link, false));
    else if (await canOpenUrl(link)) await openUrl(link);
  };

const APP_SCHEME = "tarvelo://";

/** "tarvelo://<stack>/<screen>/<id>" */
function openScreen(link: string) {
  const [stack = "", screen, id] = link.slice(APP_SCHEME.length).split("/");
  navigateByText(stack, screen, id ? { id: Number(id) } : undefined);
}
