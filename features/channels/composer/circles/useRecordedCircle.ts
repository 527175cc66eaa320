import { log } from "core/log";
import { open } from "core/navigation/open";
import { useIsSeen } from "core/navigation/useIsSeen";
import { onCirclePublished, videoCirclesService } from "features/multimedia";
import { useEffect, useEffectEvent, useState } from "react";
import type { PostCircle } from "../../postMedia";
import { readCircle } from "../postDraft";

/** Opens the screen on which circles are recorded. A new one comes along as soon as it has arrived and the author is back. */
export function useRecordedCircle(channelId: number, onRecorded: (circle: PostCircle) => void) {
  const isSeen = useIsSeen();
  /** Those that were there before, while a new one is awaited. */
  const [known, setKnown] = useState<number[]>();

  const fetchNew = useEffectEvent(async (known: number[]) => {
    const { circles } = await videoCirclesService.getMyVideoCircles(1, 20, { channelId, status: "active" });
    const recorded = circles.find(({ id }) => !known.includes(id));
    if (!recorded) return;
    setKnown(undefined);
    onRecorded(readCircle(recorded));
  });
  useEffect(() => {
    if (!known || !isSeen) return;
    const look = () => {
      fetchNew(known).catch((error) => log.failure("Failed to find the recorded circle:", error));
    };
    look();
    return onCirclePublished(look);
  }, [known, isSeen]);

  return (before?: number[]) => {
    setKnown(before);
    open("VideoCirclesScreen", { openPublish: true, channelId });
  };
}
