import { ApiFailure } from "./api/failure";

/**
 * The app's diary. It names what happened and never quotes people: no tokens, message texts, profiles or positions.
 */
export const log = {
  info(what: string): void {
    console.info(what);
  },
  warn(what: string): void {
    console.warn(what);
  },
  /** For what went wrong and was dealt with. Of the failure only its own words are written down. */
  failure(what: string, error: unknown): void {
    console.warn(what, describe(error));
  },
};

function describe(error: unknown): string {
  if (error instanceof ApiFailure) return `${error.message} (${error.status ?? error.code})`;
  if (!(error instanceof Error)) return String(error);
  // What was put into words for people has its reason behind it.
  return error.cause ? describe(error.cause) : error.message;
}
