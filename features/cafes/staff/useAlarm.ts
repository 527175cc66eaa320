import { ring } from "features/notifications";
import { useEffect, useRef } from "react";

/** Rings when somebody waits who didn't before, whatever was done for others meanwhile. Takes the ids of all who wait. */
export function useAlarm(waiting: number[]): void {
  const known = useRef(0);
  const latest = Math.max(0, ...waiting);
  useEffect(() => {
    if (latest > known.current) ring();
    known.current = Math.max(latest, known.current);
  }, [latest]);
}
