import { randomUUID } from "expo-crypto";
import { storage } from "./storage";

/** An id of our own making, for a device that gives none. */
export function keptId() {
  const id = storage.read("deviceId") ?? randomUUID();
  storage.write("deviceId", id);
  return id;
}
