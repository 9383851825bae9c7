import { supportChat } from "@/platform/supportChat";
import { strings } from "@/texts/strings";
import { Toast } from "./toast";

interface Contact {
  name?: string;
  email?: string;
  phone?: string;
  accountId: number;
}

/** Introduces the store's owner to the support team. Tells whether the chat has taken it. */
export function initJivo({ accountId, ...contact }: Contact): boolean {
  try {
    // The support team reads Russian, whatever the app speaks.
    supportChat.start({ ...contact, brief: `номер аккаунта: ${accountId}` });
    return true;
  } catch {
    return false;
  }
}

export function openJivoChat() {
  if (supportChat.isAvailable()) supportChat.open();
  else Toast.showNormal(strings.jivo.notAvailable);
}
