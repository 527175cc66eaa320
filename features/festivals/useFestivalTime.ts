import { useFormat } from "core/language/useFormat";
import type { FestivalItem } from "./festivalRecords";

/** The start of a festival in its own time zone. */
export function useFestivalTime({ startAt, timezone }: Pick<FestivalItem, "startAt" | "timezone">): string {
  const { numericDayAndTime, placeTime } = useFormat();
  return placeTime(startAt, timezone, numericDayAndTime);
}
