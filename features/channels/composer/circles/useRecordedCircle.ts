import { log } from "core/log";
import { open } from "core/navigation/open";
import { useIsSeen } from "core/navigation/useIsSeen";
import { onCirclePublished, videoCirclesService } from "features/multimedia";
import { useEffect, useEffectEvent, useState } from "react";
import type { PostCircle } from "../../postMedia";
import { readCircle } from "../postDraft";

/**
 * Returns a function that opens the recorder. A new circle is attached once it is published and the author is back
 * here.
 */
export function useRecordedCircle(channelId: number, onRecorded: (circle: PostCircle) => void) {
  const isSeen = useIsSeen();
  /** Ids that existed before the recording. Set while a new circle is awaited. */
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
