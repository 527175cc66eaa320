import { ApiFailure } from "./api/failure";

/** The app's log. Never log personal data: no tokens, messages, profiles or positions. */
export const log = {
  info(what: string): void {
    console.info(what);
  },
  warn(what: string): void {
    console.warn(what);
  },
  /** For errors that were handled. Only the error's own message is logged. */
  failure(what: string, error: unknown): void {
    console.warn(what, describe(error));
  },
};

function describe(error: unknown): string {
  if (error instanceof ApiFailure) return `${error.message} (${error.status ?? error.code})`;
  if (!(error instanceof Error)) return String(error);
  // A `UserError` has a localized message; its cause says what happened.
  return error.cause ? describe(error.cause) : error.message;
}
