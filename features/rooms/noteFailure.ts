import { log } from "core/log";

/** For a reading that can fail, which its screen deals with: `.catch(noteFailure("Error fetching rooms:"))`. */
export const noteFailure =
  (what: string) =>
  (error: unknown): never => {
    log.failure(what, error);
    throw error;
  };
