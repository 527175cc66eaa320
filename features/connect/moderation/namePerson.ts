import type { PersonSummary } from "../connectRecords";

/** The first known name, or the user id. */
export const namePerson = (person: PersonSummary | undefined, id: number): string =>
  person?.spiritualName || person?.karmicName || person?.email || `#${id}`;
