import { open } from "core/navigation/open";
import { useIsSeen } from "core/navigation/useIsSeen";
import { useEffect } from "react";

/** In milliseconds, to read the short reply. */
const pause = 800;

/** Returns to the day's screen after a reflection, unless another screen is open by then. */
export function useReturnToDay(isDone: boolean): void {
  const isSeen = useIsSeen();
  useEffect(() => {
    if (!isDone || !isSeen) return;
    const timer = setTimeout(() => open("PathTrackerHome"), pause);
    return () => clearTimeout(timer);
  }, [isDone, isSeen]);
}
