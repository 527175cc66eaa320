/*
 * Pairs the guide's two “not found” messages with their Russian and Hindi wording, in that order.
 */
import type { Translations } from "../core/texts";

export const dhamaTexts = {
  "This place is not in the guide": ["Этого места нет в путеводителе", "यह स्थान गाइड में नहीं है"],
  "This collection is not in the guide": ["Этой подборки нет в путеводителе", "यह संग्रह गाइड में नहीं है"],
} satisfies Translations;
