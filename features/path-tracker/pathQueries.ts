import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import type { PathStep, PathToday } from "./pathRecords";
import { pathTrackerService } from "./pathTrackerService";

/** Includes the language, because the server's texts depend on it. */
function useTodayReading() {
  const { language } = useTranslation();
  return queryOptions({
    queryKey: [useUserId(), "path", "today", language],
    queryFn: pathTrackerService.getToday,
    staleTime: 0,
    // The service returns the last known day while offline.
    networkMode: "always",
    refetchOnReconnect: true,
    retry: false,
  });
}

/** Refetched at each visit, which also sends queued actions. */
export const useToday = (enabled = true) => useRead({ ...useTodayReading(), enabled });

export function useWeek() {
  const { language } = useTranslation();
  return useRead({
    queryKey: [useUserId(), "path", "week", language],
    queryFn: pathTrackerService.getWeeklySummary,
    staleTime: 0,
  });
}

/**
 * Updates the cached day at once, then refetches it. So the change is visible even if the connection is lost meanwhile.
 */
export function useTodayChange() {
  const cache = useQueryClient();
  const reading = useTodayReading();
  return async (change: (day: PathToday) => PathToday) => {
    await cache.cancelQueries({ queryKey: reading.queryKey });
    cache.setQueryData(reading.queryKey, (day) => day && change(day));
    await cache.prefetchQuery(reading);
  };
}

/** Requests the day's step. */
export function useGenerateStep() {
  const changeToday = useTodayChange();
  return async (): Promise<PathStep> => {
    const step = await pathTrackerService.generateStep();
    if (!step) throw new Error("The response contains no step");
    void changeToday((day) => ({ ...day, step }));
    return step;
  };
}
