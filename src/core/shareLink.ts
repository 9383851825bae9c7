import { share } from "@/platform/share";
import { strings } from "@/texts/strings";
import { Toast } from "./notices/toast";

/** Offers a URL to the phone's other apps. Cancelling rejects, but isn't an error. */
export const shareLink = (url: string, title?: string) =>
  share(url, title).then(
    (result) => result === "copied" && Toast.showNormal(strings.linkCopied),
    () => undefined,
  );
