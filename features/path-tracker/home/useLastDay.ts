import { useStoredValue } from "core/query/useStoredValue";
import { useUserId } from "core/session/UserProvider";
import { useEffect, useState } from "react";
import type { PathToday } from "../pathRecords";
import { cachedDay } from "../pathStorage";

const timeout = 1500;

/** Returns the last known day if the first request takes long, as on a poor connection. */
export function useLastDay(): PathToday | undefined {
  const [day] = useStoredValue(cachedDay(useUserId() ?? 0));
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setLate, timeout, true);
    return () => clearTimeout(timer);
  }, []);
  return isLate && day ? { ...day, isStale: true } : undefined;
}
