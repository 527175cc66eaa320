import { getTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { withAiNavigationMeta } from "features/chat";
import { getBookTitle, type ScriptureBook } from "../scripture";
import type { AiParams } from "../useAiBack";

/** Uses the assistant's navigation, in which "Back" leads to the list below, however that was opened. */
export function openBook(book: Partial<ScriptureBook> & { code: string }, { returnTo }: AiParams): void {
  const title = getBookTitle(book, getTranslation().language);
  const goal = returnTo === "portal" ? "portal" : "chat";
  open("Reader", withAiNavigationMeta({ bookCode: book.code, title }, goal));
}
