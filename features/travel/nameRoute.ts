import type { Yatra } from "./yatraRecords";

/** Where a trip begins and ends; one name for those that stay in one place. */
export const nameRoute = ({ startCity, endCity }: Yatra): string =>
  [...new Set([startCity, endCity])].filter(Boolean).join(" → ");
