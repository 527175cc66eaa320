import { generateRequestID } from "core/api/http";
import { unsentFiles } from "core/files/unsentFiles";
import { createListeners } from "core/listeners";
import { createLiveValue, useLiveValue } from "core/liveValue";
import { queryClient } from "core/query/queryClient";
import { changeStored, useStoredValue } from "core/query/useStoredValue";
import { personalValue } from "core/storage/storedValue";
import type { PickedFile } from "platform/files.types";
import type { VideoCircle } from "../circleRecords";
import { videoCirclesService } from "../videoCirclesService";

/** What its author says about a circle. */
export interface CircleLabels {
  city: string;
  matha: string;
  category: string;
}

/** A video that somebody wants to publish, with what they have said about it so far. */
export interface CircleDraft {
  /** Set on the first try to publish it. From then on the device stores it until it is published. */
  id?: string;
  video: PickedFile;
  channelId?: number;
  labels?: CircleLabels;
}

const unsentCircles = personalValue<CircleDraft[]>("unsent_circles", { initial: [] });

/** The ids of the circles that are being uploaded. All other stored ones wait for the user to try again. */
const leaving = createLiveValue<string[]>([]);

const published = createListeners();

/** Hears when a circle of this device has arrived: that can be long after the screen was left. */
export const onCirclePublished = published.add;

/** The person's circle that is on its way, or the first one that didn't arrive. */
export function useOutgoingCircle(userId = 0, hasFailed: boolean): CircleDraft | undefined {
  const [circles = []] = useStoredValue(unsentCircles(userId));
  const onTheirWay = useLiveValue(leaving);
  return circles.find(({ id = "" }) => onTheirWay.includes(id) !== hasFailed);
}

export async function forgetCircle(userId = 0, { id }: CircleDraft): Promise<void> {
  if (!id) return;
  await changeStored(queryClient, unsentCircles(userId), (all) => all.filter((one) => one.id !== id));
  await unsentFiles.forget(userId, id);
}

/** Publishes a circle, however long it takes. After a failure it stays stored, also when the app is restarted. */
export async function sendCircle(userId = 0, draft: CircleDraft, labels: CircleLabels): Promise<VideoCircle> {
  const { video, channelId, id = `circle_${generateRequestID()}` } = draft;
  const sent = { ...draft, id, labels };
  leaving.set([...leaving.get(), id]);
  if (!draft.id) unsentFiles.keep(userId, id, video.uri);
  void changeStored(queryClient, unsentCircles(userId), (all) => [
    ...all.filter((one) => one.id !== id),
    sent,
  ]);
  try {
    const circle = await videoCirclesService.uploadAndCreateCircle({
      video: {
        uri: await unsentFiles.find(userId, id, video.uri),
        name: video.name || `circle_${Date.now()}.mp4`,
        type: video.type || "video/mp4",
      },
      channelId,
      city: labels.city.trim(),
      matha: labels.matha,
      category: labels.category,
      durationSec: 60,
    });
    await forgetCircle(userId, sent);
    published.tell();
    return circle;
  } finally {
    leaving.set(leaving.get().filter((one) => one !== id));
  }
}
