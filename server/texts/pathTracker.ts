/*
 * Translates the message for a step that is gone.
 */
import type { Translations } from "../core/texts";

export const pathTrackerTexts = {
  "This step is no longer available": ["Этого шага больше нет", "यह कदम अब नहीं है"],
} satisfies Translations;
