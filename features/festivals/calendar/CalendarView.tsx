/*
 * Reads two things for one selected day, the calendar of its month and the festivals of the day
 * itself, and shows them in one scroll view. Selecting a date calls `onDay`, and the new `day`
 * comes back as a prop and changes the queries. Both share a key prefix for the user and the same
 * search options.
 */
import { isGone } from "core/api/failure";
import { keepWhileTyping } from "core/query/keepWhileTyping";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { addButtonSpace } from "core/ui/AddButton";
import { column } from "core/ui/column";
import { PullToRefresh } from "core/ui/PullToRefresh";
import { ScrollView, StyleSheet } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { festivalsKey, festivalsService } from "../festivalsService";
import { FestivalAgendaList } from "./FestivalAgendaList";
import { FestivalMonthCalendar } from "./FestivalMonthCalendar";

interface Props {
  /** "2027-01-05". The calendar shows its month. */
  day: string;
  onDay: (day: string) => void;
  search: string;
}

/** The festivals of a month, and below them those of one day. */
export function CalendarView({ day, onDay, search }: Props) {
  const { bottom } = useSafeAreaInsets();
  const festivals = festivalsKey(useUserId());
  const wanted = { search: search || undefined, includeSadhu: true };
  // Takes year and month from the date: "2027-01-05" gives "2027-01". Another day in the same
  // month leaves the month's key unchanged and only the agenda gets a new one.
  const month = day.slice(0, 7);
  const monthKey = [...festivals, "month", month, search];
  const calendar = useRead({
    queryKey: monthKey,
    placeholderData: keepWhileTyping(monthKey),
    // An error that `isGone` recognises becomes a month without days, so the query succeeds and
    // the calendar can still be used.
    queryFn: () => festivalsService.getFestivalCalendar(month, wanted).catch(orNothing({ month, days: [] })),
  });
  const agenda = useRead({
    queryKey: [...festivals, "day", day, search],
    // Asks for the first page only, so at most 50 festivals are requested for a day. The query
    // keeps just the items, not the page around them.
    queryFn: async () =>
      (
        await festivalsService
          .getFestivalsByDate(day, { ...wanted, page: 1, limit: 50 })
          .catch(orNothing({ items: [] }))
      ).items,
  });
  // Waits for both reads, so the promise given to the pull gesture settles after the slower one
  // when neither rejects.
  const refresh = () => Promise.all([calendar.refetch(), agenda.refetch()]);
  return (
    <PullToRefresh onRefresh={refresh}>
      {(refreshing) => (
        <ScrollView
          contentContainerStyle={[styles.content, { paddingBottom: addButtonSpace + bottom }]}
          {...refreshing}
        >
          <FestivalMonthCalendar selectedDate={day} calendar={calendar.data} onSelectDate={onDay} />
          <FestivalAgendaList query={agenda} items={agenda.data} />
        </ScrollView>
      )}
    </PullToRefresh>
  );
}

/** Returns an empty result if the server has no calendar. */
const orNothing =
  <Nothing,>(nothing: Nothing) =>
  (error: unknown): Nothing => {
    if (isGone(error)) return nothing;
    // Other errors must go on to the query, or a failed connection would look like a day without
    // festivals.
    throw error;
  };

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, gap: 14, ...column },
});
