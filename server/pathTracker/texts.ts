/*
 * Holds each message in English with its Russian and Hindi translations.
 */
import type { Translations } from "../core/texts";

export const pathTrackerTexts = {
  "This step is not there any more": ["Этого шага больше нет", "यह कदम अब नहीं है"],
} satisfies Translations;
