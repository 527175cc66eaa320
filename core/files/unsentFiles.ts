import { log } from "core/log";
import { isAccountDeleted } from "core/storage/storedValue";
import { personalFiles } from "platform/personalFiles";

const copying = new Map<string, Promise<void>>();

/**
 * Copies of files that wait to be sent: phones clear recordings from the cache, and browsers lose picked files on
 * reload.
 */
export const unsentFiles = {
  keep(userId: number, id: string, uri: string): void {
    const files = personalFiles(userId);
    // The account may have been deleted meanwhile.
    const copy = files.keep(id, uri).then(() => (isAccountDeleted(userId) ? files.remove(id) : undefined));
    copying.set(
      id,
      copy.catch((error) => log.failure("Failed to store a file that waits to be sent:", error)),
    );
  },

  /** URI of the copy, or of the original if there is none. */
  async find(userId: number, id: string, uri: string): Promise<string> {
    await copying.get(id);
    const kept = await personalFiles(userId)
      .find(id)
      .catch(() => undefined);
    return kept ?? uri;
  },

  /** Deletes the copy after the file was sent or discarded. */
  async forget(userId: number, id: string): Promise<void> {
    await copying.get(id);
    copying.delete(id);
    await personalFiles(userId)
      .remove(id)
      .catch((error) => log.failure("Failed to delete the file of a sent message:", error));
  },
};
