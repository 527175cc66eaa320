import { keepPreviousData, type QueryKey, queryOptions } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import type { CalendarPlace, EkadashiCalendarMonth, EkadashiProviderDecision } from "./ekadashiRecords";
import { ekadashiService } from "./ekadashiService";
import { buildMonthKey } from "./monthGrid";
import { getEkadashiProviderNoticeKey } from "./providerNotice";

/**
 * Events of a month at a place. While the server is still importing them, its progress is polled, and the month loads
 * when the import is finished.
 */
export function useCalendarMonth(date: Date, place: CalendarPlace) {
  const { language } = useTranslation();
  const queries = describeQueries([useUserId(), "ekadashi", language], buildMonthKey(date), place);
  const month = useRead({ ...queries.month, placeholderData: keepPreviousData });
  const { data, isError, isPlaceholderData, isFetching, error, refetch } = month;
  const decision = data?.providerDecision;
  useRead({ ...queries.progress, enabled: !isPlaceholderData && isImporting(decision) });
  return {
    events: isError ? [] : (data?.events ?? []),
    noticeKey: isError
      ? ("portal.ekadashiCalendar.providerNotices.dataUnavailable" as const)
      : getEkadashiProviderNoticeKey(decision),
    /** Name of the city whose sunrise the days are based on. */
    place: isError || isPlaceholderData ? undefined : data?.place,
    /** A new object with each response of the server. */
    answer: data,
    isLoading: isFetching,
    error,
    refetch,
  };
}

const hour = 3_600_000;

function describeQueries(whose: QueryKey, month: string, place: CalendarPlace) {
  const queryKey = [...whose, month, place];
  return {
    month: queryOptions({
      queryKey,
      queryFn: () => ekadashiService.getCalendar({ month, ...place }),
      // Published data don't change.
      staleTime: ({ state }) => (state.data?.events.length ? hour : 0),
      networkMode: "always",
    }),
    progress: queryOptions({
      queryKey: [...queryKey, "progress"],
      queryFn: async ({ client }) => {
        const { status } = await ekadashiService.getImportStatus(place);
        const reason = reasons[status];
        if (status === "published") await client.invalidateQueries({ queryKey, exact: true });
        if (reason)
          client.setQueryData<EkadashiCalendarMonth>(
            queryKey,
            (shown) => shown && { ...shown, providerDecision: { mode: "db_missing", reason } },
          );
        return status;
      },
      refetchInterval: 5000,
      retry: false,
    }),
  };
}

/** Notice reasons for an import that is unfinished or has failed. */
const reasons: Record<string, string | undefined> = {
  queued: "import_queued",
  running: "import_running",
  failed: "no_published_data",
};

const isImporting = (decision?: EkadashiProviderDecision): boolean =>
  decision?.mode === "db_missing" && ["import_queued", "import_running"].includes(decision.reason);
