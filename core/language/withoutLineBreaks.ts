/** Replaces spaces with non-breaking ones: for a date, a time, a name in brackets. */
export const withoutLineBreaks = (text: string): string => text.replace(/ /g, "\u00A0");
