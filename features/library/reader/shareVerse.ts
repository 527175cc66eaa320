import { share } from "core/files/handOut";
import { getTranslation } from "core/language/useTranslation";
import type { ScriptureVerse } from "../scripture";

/** So much of the commentary goes along. */
const taste = 300;

export function writeShared({ verse, translation, purport }: ScriptureVerse, chapter: number, title: string) {
  const { t } = getTranslation();
  const place = `${t("reader.chapter")} ${chapter}, ${t("reader.text")} ${verse}`;
  return `${title}\n${place}\n\n${translation}\n\n${purport && `${purport.slice(0, taste)}...`}`;
}

export const shareVerse = (verse: ScriptureVerse, chapter: number, title: string) =>
  share({ title, message: writeShared(verse, chapter, title) });
