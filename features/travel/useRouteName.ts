import { usePlaceNames } from "core/location/placeNames";
import type { Yatra } from "./yatraRecords";

/** Start and destination of a trip, or a single name if they are the same. */
export function useRouteName({ startCity, endCity }: Yatra): string {
  const names = usePlaceNames();
  return [...new Set([startCity, endCity].map(names.city))].filter(Boolean).join(" → ");
}
