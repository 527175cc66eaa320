import { readAmount } from "core/language/readAmount";
import { createLiveValue } from "core/liveValue";
import { adCategories } from "../adCategories";
import type { Ad } from "../adRecords";

export const categoryFilters = ["all", ...adCategories] as const;

/** What somebody wants to see on the board, as they typed it. */
export interface AdFilters {
  category: (typeof categoryFilters)[number];
  city: string;
  isFree: boolean;
  minPrice: string;
  maxPrice: string;
}

export const noFilters: AdFilters = { category: "all", city: "", isFree: false, minPrice: "", maxPrice: "" };

/** In force for as long as the board is open. The filters' own screen lies above it. */
export const adFilters = createLiveValue<AdFilters>();

/** How many of them narrow the board. The category stands there by itself. */
export const countFilters = ({ city, isFree, minPrice, maxPrice }: AdFilters): number =>
  [city.trim(), isFree, !isFree && (minPrice.trim() || maxPrice.trim())].filter(Boolean).length;

/** As far as the server knows them. */
export const writeFilters = ({ category, city }: AdFilters) => ({
  category: category === "all" ? undefined : category,
  city: city.trim() || undefined,
});

/** The rest is looked at here. Who names a price looks for no ad that keeps silent about it. */
export function fitsPrice(
  ad: Pick<Ad, "isFree" | "price">,
  { isFree, minPrice, maxPrice }: AdFilters,
): boolean {
  if (isFree) return ad.isFree;
  const [least = 0, most = Number.POSITIVE_INFINITY] = [readAmount(minPrice), readAmount(maxPrice)];
  const isSilent = !ad.isFree && !ad.price;
  return ad.price >= least && ad.price <= most && !(isSilent && most < Number.POSITIVE_INFINITY);
}
