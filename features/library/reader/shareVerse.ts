/*
 * Builds a plain text message from a verse and passes it to the share function. The message has
 * the book title, then the place, the translation and the start of the commentary, separated by
 * blank lines.
 */
import { share } from "core/files/shareAndSave";
import { getTranslation } from "core/language/useTranslation";
import type { Place } from "../libraryQueries";
import { nameChapter, type ScriptureVerse } from "../scripture";

/** Maximum length of the shared commentary. */
const taste = 300;

export function shareVerse({ verse, translation, purport }: ScriptureVerse, chapter: Place, title: string) {
  const { t } = getTranslation();
  const place = `${t("reader.chapter")} ${nameChapter(chapter)}, ${t("reader.text")} ${verse}`;
  const message = `${title}\n${place}\n\n${translation}\n\n${purport && `${purport.slice(0, taste)}...`}`;
  return share({ title, message });
}
