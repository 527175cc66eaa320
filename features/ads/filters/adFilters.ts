import { readAmount } from "core/language/readAmount";
import { createLiveValue } from "core/liveValue";
import { adCategories } from "../adCategories";
import type { Ad } from "../adRecords";

export const categoryFilters = ["all", ...adCategories] as const;

/** The filters of the list, as typed. */
export interface AdFilters {
  category: (typeof categoryFilters)[number];
  city: string;
  isFree: boolean;
  minPrice: string;
  maxPrice: string;
}

export const noFilters: AdFilters = { category: "all", city: "", isFree: false, minPrice: "", maxPrice: "" };

/** Shared by the list and the screen of filters. Reset when the list closes. */
export const adFilters = createLiveValue<AdFilters>();

/** Number of active filters. The category doesn't count: the list shows it anyway. */
export const countFilters = ({ city, isFree, minPrice, maxPrice }: AdFilters): number =>
  [city.trim(), isFree, !isFree && (minPrice.trim() || maxPrice.trim())].filter(Boolean).length;

/** The filters that the server supports. */
export const writeFilters = ({ category, city }: AdFilters) => ({
  category: category === "all" ? undefined : category,
  city: city.trim() || undefined,
});

/** Filters by price on the device. With a highest price, ads without a price are left out. */
export function fitsPrice(
  ad: Pick<Ad, "isFree" | "price">,
  { isFree, minPrice, maxPrice }: AdFilters,
): boolean {
  if (isFree) return ad.isFree;
  const [min = 0, max = Number.POSITIVE_INFINITY] = [readAmount(minPrice), readAmount(maxPrice)];
  const isSilent = !ad.isFree && !ad.price;
  return ad.price >= min && ad.price <= max && !(isSilent && max < Number.POSITIVE_INFINITY);
}
