import type { Translation } from "core/language/useTranslation";

type Find = Translation["find"];

/** What people read for a code. One that the app doesn't know stays as it is. */
const nameBy = (table: string) => (code: string, find: Find) =>
  (code && find(`portal.connect.${table}.${code}`)) || code;

export const getConnectEntryLevelLabel = nameBy("entryLevels");
export const getConnectFormatLabel = nameBy("formats");
export const getConnectStatusLabel = nameBy("statuses");
export const getConnectApplicationStatusLabel = nameBy("applicationStatuses");
/** Most categories are free words; these few are known in every language. */
export const getConnectCategoryLabel = nameBy("categories");

export const connectCategories = ["harinama", "prasadam", "transport", "media", "festival"] as const;

/** How to keep a category that was typed: "прасадам" as "prasadam". */
export const keepCategory = (typed: string, find: Find): string =>
  connectCategories.find((category) => getConnectCategoryLabel(category, find) === typed) ?? typed;
