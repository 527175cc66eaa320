import type { Translation } from "core/language/useTranslation";
import type { ConnectOpportunity } from "./connectRecords";

type Find = Translation["find"];
type Kind = Pick<ConnectOpportunity, "entryLevel" | "participationFormat" | "category">;

/** Returns the label of a code. Unknown codes are shown as they are. */
const nameBy = (table: string) => (code: string, find: Find) =>
  (code && find(`portal.connect.${table}.${code}`)) || code;

export const getConnectEntryLevelLabel = nameBy("entryLevels");
export const getConnectFormatLabel = nameBy("formats");
export const getConnectStatusLabel = nameBy("statuses");
export const getConnectApplicationStatusLabel = nameBy("applicationStatuses");
/** Categories are free text. Only these few are translated. */
export const getConnectCategoryLabel = nameBy("categories");

/** Suggested wherever a category is chosen. */
export const defaultCategories = ["harinama", "prasadam", "transport", "media", "festival"] as const;

const namedCategories = [
  ...defaultCategories,
  "garden",
  "books",
  "animals",
  "reading",
  "river",
  "care",
  "guests",
];

/** Converts a typed label to its code if there is one: "прасадам" becomes "prasadam". */
export const toCategoryCode = (typed: string, find: Find): string =>
  namedCategories.find((category) => getConnectCategoryLabel(category, find) === typed) ?? typed;

/** Level, format and category: "Easy start • Offline • prasadam". */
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
