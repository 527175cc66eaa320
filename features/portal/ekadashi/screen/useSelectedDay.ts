import { useState } from "react";
import type { EkadashiCalendarEvent } from "../ekadashiRecords";

interface Month {
  events: EkadashiCalendarEvent[];
  /** A new object with each response of the server. */
  answer?: object;
}

/**
 * The selected day. Each response selects its first day with an event, unless the day that was selected before has one,
 * too.
 */
export function useSelectedDay({ events, answer }: Month) {
  const [chosen, setChosen] = useState<{ day: string; answer?: object }>();
  const isShown = chosen?.answer === answer || events.some(({ date }) => date === chosen?.day);
  const day = chosen && isShown ? chosen.day : events[0]?.date;
  return [day, (next: string) => setChosen({ day: next, answer })] as const;
}
