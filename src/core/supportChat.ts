import { supportChat } from "@/platform/supportChat";
import { strings } from "@/texts/strings";
import { Toast } from "./notices/toast";

interface Contact {
  name?: string | null;
  email?: string | null;
  phone?: string | null;
  accountId: number;
}

/** Introduces the store's owner to the support team. Tells whether the chat has taken it. */
export function initJivo({ name, email, phone, accountId }: Contact): boolean {
  try {
    // The support team reads Russian, whatever the app speaks.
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
