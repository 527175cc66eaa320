import { getTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";

/**
 * Merge conflict: asks which version to keep if two users have changed the same field. Undefined if the user cancelled.
 */
export function resolveConflict(others: unknown[]): Promise<"own" | "theirs" | undefined> {
  const { t } = getTranslation();
  const words = others.filter(isForReading).map(shorten).join("\n");
  return dialog.choose({
    title: t("app.changedTwice.title"),
    message: words ? t("app.changedTwice.words", { words }) : t("app.changedTwice.message"),
    choices: [
      { value: "own", title: t("app.changedTwice.own") },
      { value: "theirs", title: t("app.changedTwice.theirs") },
    ],
  });
}

const shorten = (words: string) => (words.length > 300 ? `${words.slice(0, 300)}…` : words);

/** Excludes codes, file paths and timestamps. */
const isForReading = (value: unknown): value is string =>
  typeof value === "string" && !/^([a-z_]*|\/\S*|[\d-]+T[\d:.]+Z)$/.test(value);
