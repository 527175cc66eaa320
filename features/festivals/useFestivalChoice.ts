import { writeDay } from "core/language/formats";
import { useState } from "react";
import type { FestivalPeriod, FestivalSource } from "./festivalRecords";

export interface FeedFilters {
  /** "" for all. */
  city: string;
  source: FestivalSource;
  period: FestivalPeriod;
}

export const noFeedFilters: FeedFilters = { city: "", source: "all", period: "upcoming" };

export const countFeedFilters = (filters: FeedFilters): number =>
  (["city", "source", "period"] as const).filter((name) => filters[name] !== noFeedFilters[name]).length;

interface Choice {
  view: "feed" | "calendar";
  filters: FeedFilters;
  /** Whether the sheet with the filters is open. */
  isFiltering: boolean;
  /** "2027-01-05" */
  day: string;
}

export type FestivalChoice = ReturnType<typeof useFestivalChoice>;

/** View, filters and day of the festivals. Kept while the screen of ads is open. */
export function useFestivalChoice() {
  const [choice, setChoice] = useState<Choice>(() => ({
    view: "feed",
    filters: noFeedFilters,
    isFiltering: false,
    day: writeDay(new Date()),
  }));
  const change = (changes: Partial<Choice>) => setChoice((now) => ({ ...now, ...changes }));
  return { ...choice, change };
}
