import { randomUUID } from "expo-crypto";
import * as SecureStore from "expo-secure-store";
import { createMMKV, deleteMMKV } from "react-native-mmkv";
import type { OpenFastStorage } from "./fastStorage.types";

// A call can start the app while the phone is locked. Backups leave the key out, and so the tokens.
const keyAccess = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/** The store is encrypted; its key lies in the phone's key store. */
export const openFastStorage: OpenFastStorage = (id) => {
  // Fails when the key can't be read now, before the first unlocking for one: the store must wait, not be replaced.
  const encryptionKey = SecureStore.getItem(`${id}.key`, keyAccess) ?? startAfresh(id);
  return createMMKV({ id, encryptionKey, encryptionType: "AES-256" });
};

/** A store without a key came from a backup or was never encrypted: nobody can read it, or everybody. */
function startAfresh(id: string): string {
  deleteMMKV(id);
  const key = randomUUID().replaceAll("-", "");
  SecureStore.setItem(`${id}.key`, key, keyAccess);
  return key;
}
