import { useIsSeen } from "core/navigation/useIsSeen";
import { isAppActive, watchAppState } from "platform/appState";
import { useEffect, useState } from "react";
import { RefreshSchedule } from "./RefreshSchedule";

/**
 * Polls data that other users change: refetches it regularly while the screen is visible, and at once when the app
 * returns to the foreground. Pass the `refetch` of a `useRead`.
 */
export function usePolling(refetch: () => Promise<unknown>): void {
  const isSeen = useIsSeen();
  const [schedule] = useState(() => new RefreshSchedule());
  useEffect(() => {
    if (!isSeen) return;
    schedule.start(refetch);
    if (!isAppActive()) schedule.stop();
    const stopWatching = watchAppState((state) => (state === "active" ? schedule.resume() : schedule.stop()));
    return () => {
      stopWatching();
      schedule.stop();
    };
  }, [isSeen, refetch, schedule]);
}
