import { log } from "core/log";
import { asyncStore } from "platform/asyncStore";
import { isPresent } from "./bothStores";
import { fastStoreGetBool, fastStoreGetString, fastStoreSetBool, fastStoreSetString } from "./fastStore";

const marker = "moved_from_async_store";
/** The tokens are moved by their own module, which also removes what anybody could read. */
const keys = ["user", "pushToken", "active_math_id"];

/** Once after the update that brought the fast store: copies what earlier versions kept elsewhere. */
export async function migrateToFastStore(): Promise<void> {
  if (fastStoreGetBool(marker)) return;
  const before = new Map(keys.map((key) => [key, fastStoreGetString(key)]));
  try {
    for (const [key, text] of await asyncStore.multiGet(keys)) {
      // What was written since the copy began is newer.
      if (isPresent(text) && fastStoreGetString(key) === before.get(key)) fastStoreSetString(key, text);
    }
    fastStoreSetBool(marker, true);
  } catch (error) {
    log.failure("Failed to copy earlier values to the fast store:", error);
  }
}
