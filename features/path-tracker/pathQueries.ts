import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import type { PathStep, PathToday } from "./pathRecords";
import { pathTrackerService } from "./pathTrackerService";

/** The server writes in the language in force. */
function useTodayReading() {
  const { language } = useTranslation();
  return queryOptions({
    queryKey: [useUserId(), "path", "today", language],
    queryFn: pathTrackerService.getToday,
    staleTime: 0,
    // Without a line it gives the last day, and waits for nothing.
    networkMode: "always",
    refetchOnReconnect: true,
    retry: false,
  });
}

/** Read anew at each return, which also sends what waits. */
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
 * Shows at once what the server has just taken in, and reads the day again while there is a line: in a tunnel people come
 * back to it as it was read last.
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

/** Asks for the day's step. */
export function useGenerateStep() {
  const changeToday = useTodayChange();
  return async (): Promise<PathStep> => {
    const step = await pathTrackerService.generateStep();
    if (!step) throw new Error("The server's answer holds no step");
    void changeToday((day) => ({ ...day, step }));
    return step;
  };
}
