import type { Translation } from "core/language/useTranslation";
import type { ConnectOpportunity } from "./connectRecords";

type Find = Translation["find"];
type Kind = Pick<ConnectOpportunity, "entryLevel" | "participationFormat" | "category">;

/** What people read for a code. One that the app doesn't know stays as it is. */
const nameBy = (table: string) => (code: string, find: Find) =>
  (code && find(`portal.connect.${table}.${code}`)) || code;

export const getConnectEntryLevelLabel = nameBy("entryLevels");
export const getConnectFormatLabel = nameBy("formats");
export const getConnectStatusLabel = nameBy("statuses");
export const getConnectApplicationStatusLabel = nameBy("applicationStatuses");
/** Most categories are free words; these few are known in every language. */
export const getConnectCategoryLabel = nameBy("categories");

/** Offered wherever somebody looks for a category. */
export const usualCategories = ["harinama", "prasadam", "transport", "media", "festival"] as const;

const namedCategories = [
  ...usualCategories,
  "garden",
  "books",
  "animals",
  "reading",
  "river",
  "care",
  "guests",
];

/** How to keep a category that was typed: "прасадам" as "prasadam". */
export const keepCategory = (typed: string, find: Find): string =>
  namedCategories.find((category) => getConnectCategoryLabel(category, find) === typed) ?? typed;

/** What kind of help it is: "Easy start • Offline • prasadam". */
export function describeKind(
  { entryLevel, participationFormat, category }: Kind,
  find: Find,
  withCategory = true,
): string {
  const words = [
    getConnectEntryLevelLabel(entryLevel, find),
    getConnectFormatLabel(participationFormat, find),
    withCategory && getConnectCategoryLabel(category, find),
  ];
  return words.filter(Boolean).join(" • ");
}
