import { log } from "core/log";
import { asyncStore } from "platform/asyncStore";
import { isPresent } from "./bothStores";
import { fastStoreGetBool, fastStoreGetString, fastStoreSetBool, fastStoreSetString } from "./fastStore";

const marker = "moved_from_async_store";
/** Tokens are moved by `tokens.ts`, which also deletes the unencrypted ones. */
const keys = ["user", "pushToken", "active_math_id"];

/** One-time migration: copies the values of earlier versions to the fast store. */
export async function migrateToFastStore(): Promise<void> {
  if (fastStoreGetBool(marker)) return;
  const before = new Map(keys.map((key) => [key, fastStoreGetString(key)]));
  try {
    for (const [key, text] of await asyncStore.multiGet(keys)) {
      // A value written since the copy began is newer.
      if (isPresent(text) && fastStoreGetString(key) === before.get(key)) fastStoreSetString(key, text);
    }
    fastStoreSetBool(marker, true);
  } catch (error) {
    log.failure("Failed to copy earlier values to the fast store:", error);
  }
}
