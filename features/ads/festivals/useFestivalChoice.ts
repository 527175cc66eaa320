import { writeDay } from "core/language/formats";
import { useState } from "react";
import type { FestivalPeriod, FestivalSource } from "../adRecords";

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
  /** Whether the filters' sheet is open. */
  isFiltering: boolean;
  /** "2027-01-05" */
  day: string;
}

export type FestivalChoice = ReturnType<typeof useFestivalChoice>;

/** What somebody looks at among the festivals. It lasts while they are at the ads. */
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
