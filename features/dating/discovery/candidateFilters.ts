/*
 * Defines the empty filters and the pure functions that fill, clean and count them. useSearch
 * starts from noFilters, lays the user's own values over them and normalizes the result before it
 * becomes a query.
 */
import { readWholeNumber } from "core/language/readWholeNumber";
import type { User } from "core/session/user";
import type { CandidateFilters } from "../datingRecords";

/**
 * Unset texts are "" and not undefined, so fields can show them and countFilters can skip them as
 * falsy.
 */
export const noFilters: CandidateFilters = {
  mode: "family",
  isNew: false,
  city: "",
  minAge: "",
  maxAge: "",
  madh: "",
  yogaStyle: "",
  guna: "",
  identity: "",
  skills: "",
  industry: "",
};

/** Filters for the way of life. */
export const ways = [
  { name: "madh", title: "dating.tradition" },
  { name: "yogaStyle", title: "dating.yogaStyle" },
  { name: "guna", title: "dating.guna" },
  { name: "identity", title: "dating.identity" },
] as const;

/** Initial filters: the user's own way of life. */
export function readOwnFilters(user?: User): Partial<CandidateFilters> {
  const { madh, sampradaya, yogaStyle, guna, identity } = (user ?? {}) as User & { sampradaya?: string };
  // The tradition may be stored under either name; madh wins unless it is empty.
  const own = { madh: madh || sampradaya, yogaStyle, guna, identity };
  // Empty values have to go, because useSearch spreads the result over the filters and they would
  // erase what is there.
  return Object.fromEntries(Object.entries(own).filter(([, value]) => value));
}

/** Returns the typed filters in the server's format. */
export function normalizeCandidateFilters({ mode, isNew, ...texts }: CandidateFilters): CandidateFilters {
  const trimmed = Object.fromEntries(
    Object.entries(texts).map(([name, text]) => [name, text.trim()]),
  ) as typeof texts;
  // The ages come last so that they replace the merely trimmed ones.
  return { mode, isNew, ...trimmed, ...normalizeAgeRange(texts.minAge, texts.maxAge) };
}

function normalizeAgeRange(minAge: string, maxAge: string): Pick<CandidateFilters, "minAge" | "maxAge"> {
  const [min, max] = [readWholeNumber(minAge), readWholeNumber(maxAge)];
  // Swaps only if both ages are readable: 40 and 25 become 25 and 40, while a single age stays on
  // its side.
  const [from, to] = min !== undefined && max !== undefined && min > max ? [max, min] : [min, max];
  // An unreadable age becomes "", which means no limit.
  return { minAge: String(from ?? ""), maxAge: String(to ?? "") };
}

/** Ignores the mode, which isn't shown as a filter. */
export const countFilters = ({ mode, ...filters }: CandidateFilters): number =>
  Object.values(filters).filter(Boolean).length;
