import { readWholeNumber } from "core/language/readWholeNumber";

/** Parses a typed number of people. Words may follow, as in the placeholder: "2 guests". */
export const readPeople = (text: string): number | undefined => readWholeNumber(text.replace(/\s\D+$/, ""));
