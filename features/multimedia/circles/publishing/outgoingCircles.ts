import { generateRequestID } from "core/api/http";
import { unsentFiles } from "core/files/unsentFiles";
import { createListeners } from "core/listeners";
import { createLiveValue, useLiveValue } from "core/liveValue";
import { queryClient } from "core/query/queryClient";
import { changeStored, useStoredValue } from "core/query/useStoredValue";
import { personalValue, type StoredValue } from "core/storage/storedValue";
import type { PickedFile } from "platform/files.types";
import { findRunning, runNamed } from "platform/otherTabs";
import type { VideoCircle } from "../circleRecords";
import { videoCirclesService } from "../videoCirclesService";

/** Details that the author fills in. */
export interface CircleLabels {
  city: string;
  matha: string;
  category: string;
}

/** An unpublished video with its details. */
export interface CircleDraft {
  /** Set at the first attempt to publish. From then on the draft is stored until it succeeds. */
  id?: string;
  video: PickedFile;
  channelId?: number;
  labels?: CircleLabels;
}

/** Ids of the circles that are being uploaded. */
const uploading = createLiveValue<string[]>([]);

const storedCircles = personalValue<CircleDraft[]>("unsent_circles", { initial: [] });

/** Without those that another tab is uploading. */
const unsentCircles = (userId: number): StoredValue<CircleDraft[]> => ({
  ...storedCircles(userId),
  async get() {
    const circles = await storedCircles(userId).get();
    const running = await findRunning();
    return circles.filter(({ id = "" }) => uploading.get().includes(id) || !running.includes(id));
  },
});

const published = createListeners();

/** Fires when a circle from this device has been published, possibly long after the user left the screen. */
export const onCirclePublished = published.add;

/** The circle that is being uploaded, and the first one whose upload failed. */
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

/** Uploads a circle. After a failure it stays stored, also after a restart. */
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
    const circle = await runNamed(id, async () =>
      videoCirclesService.uploadAndCreateCircle({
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
      }),
    );
    await forgetCircle(userId, sent);
    published.emit();
    return circle;
  } finally {
    uploading.set(uploading.get().filter((one) => one !== id));
  }
}
