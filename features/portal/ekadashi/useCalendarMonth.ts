import { keepPreviousData, queryOptions } from "@tanstack/react-query";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import type { CalendarPlace, EkadashiCalendarMonth, EkadashiProviderDecision } from "./ekadashiRecords";
import { ekadashiService } from "./ekadashiService";
import { buildMonthKey } from "./monthGrid";
import { getEkadashiProviderNoticeKey } from "./providerNotice";

const hour = 3_600_000;

/**
 * What is kept in a month, at a place. While the server still gathers it, it is asked how far it is, and the month
 * comes by itself.
 */
export function useCalendarMonth(date: Date, place: CalendarPlace) {
  const userId = useUserId();
  const calendar = useRead({
    ...monthQuery(userId, buildMonthKey(date), place),
    placeholderData: keepPreviousData,
  });
  const decision = calendar.data?.providerDecision;
  useRead({
    ...importQuery(userId, buildMonthKey(date), place),
    enabled: !calendar.isPlaceholderData && isImporting(decision),
  });
  const { isError, isFetching, error, refetch } = calendar;
  return {
    events: isError ? [] : (calendar.data?.events ?? []),
    noticeKey: isError
      ? ("portal.ekadashiCalendar.providerNotices.dataUnavailable" as const)
      : getEkadashiProviderNoticeKey(decision),
    /** Changes with every answer. */
    answer: calendar.data,
    isLoading: isFetching,
    error,
    refetch,
  };
}

const monthQuery = (userId: number | undefined, month: string, place: CalendarPlace) =>
  queryOptions({
    queryKey: [userId, "ekadashi", month, place],
    queryFn: () => ekadashiService.getCalendar({ month, ...place }),
    // What has been published stays as it is.
    staleTime: ({ state }) => (state.data?.events.length ? hour : 0),
    networkMode: "always",
  });

const importQuery = (userId: number | undefined, month: string, place: CalendarPlace) => {
  const { queryKey } = monthQuery(userId, month, place);
  return queryOptions({
    queryKey: [...queryKey, "import"],
    queryFn: async ({ client }) => {
      const { status } = await ekadashiService.getImportStatus(place);
      if (status === "published") await client.invalidateQueries({ queryKey, exact: true });
      const reason = reasons[status];
      if (reason)
        client.setQueryData(queryKey, (shown?: EkadashiCalendarMonth) => {
          return shown && { ...shown, providerDecision: { mode: "db_missing", reason } };
        });
      return status;
    },
    refetchInterval: 5000,
    retry: false,
  });
};

/** What becomes of a month while its import goes on, or has failed. */
const reasons: Record<string, string | undefined> = {
  queued: "import_queued",
  running: "import_running",
  failed: "no_published_data",
};

const isImporting = (decision?: EkadashiProviderDecision): boolean =>
  decision?.mode === "db_missing" && ["import_queued", "import_running"].includes(decision.reason);
