import { share } from "@/platform/share";
import { strings } from "@/texts/strings";
import { Toast } from "./notices/toast";

/** Offers an address to the phone's other apps. Who thinks better of it has not failed. */
export const shareLink = (url: string, title?: string) =>
  share(url, title).then(
    (result) => result === "copied" && Toast.showNormal(strings.linkCopied),
    () => undefined,
  );
