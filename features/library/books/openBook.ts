import { getTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { withAiNavigationMeta } from "features/chat";
import { getBookTitle, type ScriptureBook } from "../scripture";
import type { AiParams } from "../useAiBack";

/** A book always counts as a step on the assistant's way: back from it leads to the list, whoever opened that. */
export function openBook(book: Partial<ScriptureBook> & { code: string }, { returnTo }: AiParams): void {
  const title = getBookTitle(book, getTranslation().language);
  const goal = returnTo === "portal" ? "portal" : "chat";
  open("Reader", withAiNavigationMeta({ bookCode: book.code, title }, goal));
}
