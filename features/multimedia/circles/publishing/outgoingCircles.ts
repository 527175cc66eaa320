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

/** What the author fills in about a circle. */
export interface CircleLabels {
  city: string;
  matha: string;
  category: string;
}

/** A video to be published, with what its author has filled in so far. */
export interface CircleDraft {
  /** Set on the first try to publish it. From then on the device stores it until it is published. */
  id?: string;
  video: PickedFile;
  channelId?: number;
  labels?: CircleLabels;
}

const unsentCircles = personalValue<CircleDraft[]>("unsent_circles", { initial: [] });

/** The ids of the circles that are being uploaded. */
const uploading = createLiveValue<string[]>([]);

const published = createListeners();

/** Called when a circle of this device has been published: that can be long after the screen was left. */
export const onCirclePublished = published.add;

/** The user's circle that is being uploaded, and the first one that waits for another try. */
export function useUnsentCircles(userId = 0): { sending?: CircleDraft; waiting?: CircleDraft } {
  const [circles = []] = useStoredValue(unsentCircles(userId));
  const uploads = useLiveValue(uploading);
  const isSending = ({ id = "" }: CircleDraft) => uploads.includes(id);
  return { sending: circles.find(isSending), waiting: circles.find((circle) => !isSending(circle)) };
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
  uploading.set([...uploading.get(), id]);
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
    uploading.set(uploading.get().filter((one) => one !== id));
  }
}
