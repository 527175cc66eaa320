import type { User } from "core/session/user";
import type { CandidateFilters } from "../datingRecords";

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

/** By which way of life one can choose. */
export const ways = [
  { name: "madh", title: "dating.tradition" },
  { name: "yogaStyle", title: "dating.yogaStyle" },
  { name: "guna", title: "dating.guna" },
  { name: "identity", title: "dating.identity" },
] as const;

/** People begin their search among those who live as they do. */
export function readOwnFilters(user?: User): Partial<CandidateFilters> {
  const { madh, sampradaya, yogaStyle, guna, identity } = (user ?? {}) as User & { sampradaya?: string };
  const own = { madh: madh || sampradaya, yogaStyle, guna, identity };
  return Object.fromEntries(Object.entries(own).filter(([, value]) => value));
}

/** What was typed, as the server takes it. */
export function normalizeCandidateFilters({ mode, isNew, ...texts }: CandidateFilters): CandidateFilters {
  const trimmed = Object.fromEntries(
    Object.entries(texts).map(([name, text]) => [name, text.trim()]),
  ) as typeof texts;
  return { mode, isNew, ...trimmed, ...normalizeAgeRange(texts.minAge, texts.maxAge) };
}

function normalizeAgeRange(minAge: string, maxAge: string): Pick<CandidateFilters, "minAge" | "maxAge"> {
  const [min, max] = [minAge, maxAge].map((text) => Number.parseInt(text, 10)) as [number, number];
  const write = (age: number) => (Number.isNaN(age) ? "" : String(age));
  return min > max ? { minAge: write(max), maxAge: write(min) } : { minAge: write(min), maxAge: write(max) };
}

/** Without the mode, which everybody sees. */
export const countFilters = ({ mode, ...filters }: CandidateFilters): number =>
  Object.values(filters).filter(Boolean).length;
