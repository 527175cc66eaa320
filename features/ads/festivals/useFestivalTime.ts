import { useFormat } from "core/language/useFormat";
import type { FestivalItem } from "../adRecords";

/** When a festival begins, by the clock there. Those whose own clock shows another hour then are told which one it is. */
export function useFestivalTime({ startAt, timezone }: Pick<FestivalItem, "startAt" | "timezone">): string {
  const { numericDayAndTime, otherZoneAt } = useFormat();
  const other = otherZoneAt(startAt, timezone);
  const time = numericDayAndTime(startAt, timezone);
  return other ? `${time} (${other})` : time;
}
