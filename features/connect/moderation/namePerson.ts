import type { PersonSummary } from "../connectRecords";

/** What is known of somebody, a number at the least. */
export const namePerson = (person: PersonSummary | undefined, id: number): string =>
  person?.spiritualName || person?.karmicName || person?.email || `#${id}`;
