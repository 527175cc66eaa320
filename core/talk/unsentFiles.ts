import { log } from "core/log";
import { personalFiles } from "platform/personalFiles";
import type { Talk } from "./drafts";

const copying = new Map<string, Promise<void>>();

/** Keeps the file of a message until it is sent: the phone clears away what it has recorded, and a browser what was picked. */
export function keepFile({ userId = 0 }: Talk, id: string, uri: string): void {
  const copy = personalFiles(userId).keep(id, uri);
  copying.set(
    id,
    copy.catch((error) => log.failure("A file can't be kept until it is sent:", error)),
  );
}

/** Where it lies now. */
export async function findFile({ userId = 0 }: Talk, id: string): Promise<string | undefined> {
  await copying.get(id);
  return personalFiles(userId)
    .find(id)
    .catch(() => undefined);
}

export async function forgetFile({ userId = 0 }: Talk, id: string): Promise<void> {
  await copying.get(id);
  copying.delete(id);
  await personalFiles(userId)
    .remove(id)
    .catch((error) => log.failure("The file of a sent message can't be removed:", error));
}
