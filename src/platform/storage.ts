import { getRandomBytes } from "expo-crypto";
import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY, getItem, setItem } from "expo-secure-store";
import { createMMKV } from "react-native-mmkv";
import { attempt } from "./attempt";

/** A key-value store for strings, encrypted on the device. */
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
// "After first unlock", since a push may start the app on a locked phone; "this device only" keeps the key out of backups.
const access = { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

// If the key can't be read, the next start may succeed: until then the app runs without its saved state and leaves it alone.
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
