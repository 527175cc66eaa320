import { readLeadingNumber } from "core/leadingNumber";

/** A space, comma or point before three digits separates thousands. */
const parting = /[\s.,](?=\d{3}(?!\d))/g;

/** Parses a typed whole number: "1 500", "1,500" and "1500 QMX" are all 1500. Returns 0 if there is none. */
export const readWholeNumber = (text: string): number => readLeadingNumber(text.replace(parting, ""));
