import { supportChat } from "@/platform/supportChat";
import { strings } from "@/texts/strings";
import { Toast } from "./notices/toast";

interface Contact {
  name?: string | null;
  email?: string | null;
  phone?: string | null;
  accountId: number;
}

/** Sends the owner's contact details to the support chat. Returns whether that worked. */
export function initJivo({ name, email, phone, accountId }: Contact): boolean {
  try {
    // In Russian for the support team, whatever the app's language.
    supportChat.start({ name, email, phone, brief: `номер аккаунта: ${accountId}` });
    return true;
  } catch {
    return false;
  }
}

export function openJivoChat() {
  if (supportChat.isAvailable()) supportChat.open();
  else Toast.showNormal(strings.jivo.notAvailable);
}
