import { usePlaceNames } from "core/location/placeNames";
import type { Yatra } from "./yatraRecords";

/** Where a trip begins and ends; one name for those that stay in one place. */
export function useRouteName({ startCity, endCity }: Yatra): string {
  const names = usePlaceNames();
  return [...new Set([startCity, endCity].map(names.city))].filter(Boolean).join(" → ");
}
