import { generateRequestID } from "core/api/http";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import { changeStored, useStoredValue } from "core/query/useStoredValue";
import { personalValue } from "core/storage/storedValue";
import { personalFiles } from "platform/personalFiles";
import type { Pair } from "../state/directMessages";
import type { KeptMedia, MediaAttachment } from "./MediaSending";

/** What hasn't arrived, on its way or not. It waits in its composer, also after a new start of the app. */
const waitingMedia = personalValue<(KeptMedia & Pick<Pair, "peerId">)[]>("waiting_media", { initial: [] });

export function useKeptMedia({ userId = 0, peerId }: Partial<Pair>): KeptMedia[] {
  const [media = []] = useStoredValue(waitingMedia(userId));
  return media.filter((item) => item.peerId === peerId);
}

const copying = new Map<string, Promise<void>>();

/** Keeps it with its file: the phone clears away what it has recorded, and a browser forgets what was picked. */
export function keepMedia({ userId, peerId }: Pair, attachment: MediaAttachment): KeptMedia {
  const media = { ...attachment, id: `upload_${generateRequestID()}` };
  void changeStored(queryClient, waitingMedia(userId), (all) => [...all, { ...media, peerId }]);
  const copy = personalFiles(userId).keep(media.id, media.uri);
  copying.set(
    media.id,
    copy.catch((error) => log.failure("A file can't be kept until it is sent:", error)),
  );
  return media;
}

/** Where its file lies now. */
export async function findMedia(userId: number, { id, uri }: KeptMedia): Promise<string> {
  return (
    (await personalFiles(userId)
      .find(id)
      .catch(() => undefined)) ?? uri
  );
}

/** It was sent or thrown away. */
export async function forgetMedia(userId: number, id: string): Promise<void> {
  await changeStored(queryClient, waitingMedia(userId), (all) => all.filter((item) => item.id !== id));
  await copying.get(id);
  copying.delete(id);
  await personalFiles(userId)
    .remove(id)
    .catch((error) => log.failure("The file of a sent message can't be removed:", error));
}
