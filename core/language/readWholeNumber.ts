import { readLeadingNumber } from "core/leadingNumber";

/** Before three digits, a space, a comma or a point can only part the thousands. */
const parting = /[\s.,](?=\d{3}(?!\d))/g;

/** The whole number that somebody typed: "1 500", "1,500" and "1500 QMX" are the same. Gives 0 for what is none. */
export const readWholeNumber = (text: string): number => readLeadingNumber(text.replace(parting, ""));
