import { useFormat } from "core/language/useFormat";
import type { FestivalItem } from "../adRecords";

/** When a festival begins, by the clock there. */
export function useFestivalTime({ startAt, timezone }: Pick<FestivalItem, "startAt" | "timezone">): string {
  const { numericDayAndTime, placeTime } = useFormat();
  return placeTime(startAt, timezone, numericDayAndTime);
}
