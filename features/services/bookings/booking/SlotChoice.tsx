/*
 * Joins the booking state to the calendar: loaded slots become calendar days for the given session
 * length, and presses go back through chooseDate and setTime.
 */
import { useNow } from "core/language/useFormat";
import { writeWallTime } from "core/language/wallTime";
import { Card } from "core/ui/Card";
import { ReadState } from "core/ui/states";
import { ServiceCalendar } from "./ServiceCalendar";
import { toCalendarDays } from "./slotDays";
import type { BookingChoice } from "./useBooking";

interface Props {
  booking: BookingChoice;
  durationMinutes: number;
}

/** Free times for a session of this length. */
export function SlotChoice({ booking, durationMinutes }: Props) {
  const { slots, timezone, date, time, chooseDate, setTime } = booking;
  const now = useNow();
  // An error replaces the calendar only while there is no data, so a failed refetch leaves the
  // loaded days usable. A paused first load waits for the network without being an error, and
  // would otherwise show the spinner.
  if (!slots.data && (slots.isError || slots.fetchStatus === "paused"))
    return (
      <Card>
        <ReadState query={slots} />
      </Card>
    );
  return (
    <ServiceCalendar
      today={writeWallTime(now, timezone).slice(0, 10)}
      timezone={timezone}
      availableSlots={toCalendarDays(slots.data?.days ?? [], durationMinutes)}
      selectedDate={date}
      selectedTime={time}
      onDateSelect={chooseDate}
      onTimeSelect={setTime}
      loading={slots.isPending}
      durationMinutes={durationMinutes}
    />
  );
}
