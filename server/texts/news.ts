/*
 * Translates the message for news that is gone.
 */
import type { Translations } from "../core/texts";

export const newsTexts = {
  "This news is no longer available": ["Этой новости больше нет", "यह समाचार अब उपलब्ध नहीं है"],
} satisfies Translations;
