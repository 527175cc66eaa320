import { open } from "core/navigation/open";
import { useIsSeen } from "core/navigation/useIsSeen";
import { useEffect } from "react";

/** Long enough to read a few words. */
const pause = 800;

/** Leads back to the day once it is done. Whoever has gone elsewhere, or is being called, isn't pulled away. */
export function useWayHome(isDone: boolean): void {
  const isSeen = useIsSeen();
  useEffect(() => {
    if (!isDone || !isSeen) return;
    const timer = setTimeout(() => open("PathTrackerHome"), pause);
    return () => clearTimeout(timer);
  }, [isDone, isSeen]);
}
