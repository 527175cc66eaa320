import { useState } from "react";
import type { EkadashiCalendarEvent } from "../ekadashiRecords";

interface Month {
  events: EkadashiCalendarEvent[];
  /** Another one with every answer of the server. */
  answer?: object;
}

/**
 * The day whose observances are shown. Each answer begins with its first one, unless something is kept on the day that
 * was chosen before.
 */
export function useSelectedDay({ events, answer }: Month) {
  const [chosen, setChosen] = useState<{ day: string; answer?: object }>();
  const isShown = chosen?.answer === answer || events.some(({ date }) => date === chosen?.day);
  const day = chosen && isShown ? chosen.day : events[0]?.date;
  return [day, (next: string) => setChosen({ day: next, answer })] as const;
}
