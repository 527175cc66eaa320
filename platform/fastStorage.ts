import { randomUUID } from "expo-crypto";
import * as SecureStore from "expo-secure-store";
import { createMMKV, deleteMMKV } from "react-native-mmkv";
import type { OpenFastStorage } from "./fastStorage.types";

// Accessible while the phone is locked, as a call may start the app then. The key is excluded from backups, which makes
// the tokens in them unreadable.
const keyAccess = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/** Encrypted storage. Its key is in the phone's key store. */
export const openFastStorage: OpenFastStorage = (id) => {
  // Throws if the key can't be read at the moment, e.g. before the first unlock. The storage must not be reset then.
  const encryptionKey = SecureStore.getItem(`${id}.key`, keyAccess) ?? startAfresh(id);
  return createMMKV({ id, encryptionKey, encryptionType: "AES-256" });
};

/** A storage without a key comes from a backup, or was never encrypted. It is deleted. */
function startAfresh(id: string): string {
  deleteMMKV(id);
  const key = randomUUID().replaceAll("-", "");
  SecureStore.setItem(`${id}.key`, key, keyAccess);
  return key;
}
