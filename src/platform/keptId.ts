import { randomUUID } from "expo-crypto";
import { storage } from "./storage";

/** A random id kept in storage, for devices that don't provide one. */
export function keptId() {
  const id = storage.read("deviceId") ?? randomUUID();
  storage.write("deviceId", id);
  return id;
}
