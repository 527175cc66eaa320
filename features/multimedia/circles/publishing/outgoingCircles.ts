import { createListeners } from "core/listeners";
import { createLiveValue, useLiveValue } from "core/liveValue";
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
  video: PickedFile;
  channelId?: number;
  labels?: CircleLabels;
}

interface OutgoingCircle {
  userId?: number;
  draft: CircleDraft;
  /** It waits for another try: nobody has to record it again. */
  hasFailed: boolean;
}

/** They outlive the screen on which they were made. */
const outgoing = createLiveValue<OutgoingCircle[]>([]);

const published = createListeners();

/** Hears when a circle of this device has arrived: that can be long after the screen was left. */
export const onCirclePublished = published.add;

/** The person's circle that is on its way, or the first one that didn't arrive. */
export const useOutgoingCircle = (userId: number | undefined, hasFailed: boolean): CircleDraft | undefined =>
  useLiveValue(
    outgoing,
    (all) => all.find((one) => one.userId === userId && one.hasFailed === hasFailed)?.draft,
  );

export const forgetCircle = (draft: CircleDraft): void =>
  outgoing.set(outgoing.get().filter((one) => one.draft !== draft));

/** Publishes a circle, however long it takes. One that doesn't arrive waits. */
export async function sendCircle(
  userId: number | undefined,
  draft: CircleDraft,
  labels: CircleLabels,
): Promise<VideoCircle> {
  const { video, channelId } = draft;
  const sent = { ...draft, labels };
  const note = (hasFailed: boolean) => outgoing.set([...outgoing.get(), { userId, draft: sent, hasFailed }]);
  forgetCircle(draft);
  note(false);
  try {
    const circle = await videoCirclesService.uploadAndCreateCircle({
      video: {
        uri: video.uri,
        name: video.name || `circle_${Date.now()}.mp4`,
        type: video.type || "video/mp4",
      },
      channelId,
      city: labels.city.trim(),
      matha: labels.matha,
      category: labels.category,
      durationSec: 60,
    });
    forgetCircle(sent);
    published.tell();
    return circle;
  } catch (error) {
    forgetCircle(sent);
    note(true);
    throw error;
  }
}
