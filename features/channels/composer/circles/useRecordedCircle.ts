import { NavigationContext } from "@react-navigation/native";
import { log } from "core/log";
import { open } from "core/navigation/open";
import { videoCirclesService } from "features/multimedia";
import { useContext, useEffect, useEffectEvent, useState } from "react";
import type { PostCircle } from "../../postMedia";
import { readCircle } from "../postDraft";

/** Opens the screen on which circles are recorded. A new one comes along when the author returns. */
export function useRecordedCircle(channelId: number, onRecorded: (circle: PostCircle) => void) {
  const screen = useContext(NavigationContext);
  /** Those that were there before. */
  const [known, setKnown] = useState<number[]>();

  const fetchNew = useEffectEvent(async (known: number[]) => {
    setKnown(undefined);
    const { circles } = await videoCirclesService.getMyVideoCircles(1, 20, { channelId, status: "active" });
    const recorded = circles.find(({ id }) => !known.includes(id));
    if (recorded) onRecorded(readCircle(recorded));
  });
  useEffect(() => {
    if (!known) return;
    return screen?.addListener("focus", () => {
      fetchNew(known).catch((error) => log.failure("Failed to find the recorded circle:", error));
    });
  }, [known, screen]);

  return (before?: number[]) => {
    setKnown(before);
    open("VideoCirclesScreen", { openPublish: true, channelId });
  };
}
