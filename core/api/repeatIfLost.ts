import { ApiFailure } from "./failure";

/**
 * Sends what may be said twice without harm: a heart, or whom somebody follows. When the line breaks off, perhaps only the
 * answer was lost, so it goes out once more before anybody reads of a failure.
 */
export const repeatIfLost = <Answer>(send: () => Promise<Answer>): Promise<Answer> =>
  send().catch((error) => {
    if (error instanceof ApiFailure && error.code === "ERR_NETWORK") return send();
    throw error;
  });
