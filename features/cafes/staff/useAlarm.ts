import { ring } from "features/notifications";
import { useEffect, useRef } from "react";

/** Rings when a new call arrives. Takes the ids of all waiting calls; ids only grow, so a higher one is new. */
export function useAlarm(waiting: number[]): void {
  const known = useRef(0);
  const latest = Math.max(0, ...waiting);
  useEffect(() => {
    if (latest > known.current) ring();
    known.current = Math.max(latest, known.current);
  }, [latest]);
}
