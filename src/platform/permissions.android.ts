/*
 * Shows Android's dialog only for a permission that isn't granted yet; any answer but "granted"
 * yields false.
 */
import { PermissionsAndroid } from "react-native";

export const permissions: typeof import("./permissions").permissions = {
  request: async (name) => {
    const permission = `android.permission.${name}` as const;
    if (await PermissionsAndroid.check(permission)) return true;
    return (await PermissionsAndroid.request(permission)) === PermissionsAndroid.RESULTS.GRANTED;
  },
};
