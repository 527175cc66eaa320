import { readAmount } from "core/language/readAmount";
import { createLiveValue } from "core/liveValue";
import { adCategories } from "../adCategories";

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

/** As the server takes them. Prices say nothing about what is free. */
export const writeFilters = ({ category, city, isFree, minPrice, maxPrice }: AdFilters) => ({
  category: category === "all" ? undefined : category,
  city: city.trim() || undefined,
  isFree: isFree || undefined,
  minPrice: isFree ? undefined : readAmount(minPrice),
  maxPrice: isFree ? undefined : readAmount(maxPrice),
});
