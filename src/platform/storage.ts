import { getRandomBytes } from "expo-crypto";
import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY, getItem, setItem } from "expo-secure-store";
import { createMMKV } from "react-native-mmkv";
import { attempt } from "./attempt";

/** Texts that outlive the app's process, encrypted on the device. */
export const storage = {
  read: (key: string): string | undefined => attempt(() => store?.getString(key)),
  write: (key: string, text: string) => {
    attempt(() => store?.set(key, text));
  },
  remove: (key: string) => {
    attempt(() => store?.remove(key));
  },
};

const keyName = "storageKey";
// A push may start the app on a locked phone; a backup must not carry the key to another one.
const access = { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

// What can't be opened now may open at the next start: until then the app runs without saved state and touches nothing.
const store = attempt(() => createMMKV({ id: "tarvelo", encryptionKey: readKey() ?? makeKey() }));

function readKey() {
  return getItem(keyName, access);
}

function makeKey() {
  const alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_";
  const key = Array.from(getRandomBytes(16), (byte) => alphabet.charAt(byte % alphabet.length)).join("");
  setItem(keyName, key, access);
  return key;
}
