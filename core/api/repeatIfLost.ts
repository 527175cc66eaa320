import { inSession } from "core/session/tokens";
import { ApiFailure } from "./failure";

/**
 * Sends what may be said twice without harm: a heart, or whom somebody follows. When the line breaks off, perhaps only the
 * answer was lost, so it goes out once more before anybody reads of a failure. What can't wait for the person to try again
 * goes out more often, after each of the `pauses`.
 */
export const repeatIfLost = <Answer>(
  send: () => Promise<Answer>,
  [pause, ...pauses]: number[] = [0],
): Promise<Answer> =>
  send().catch(async (error) => {
    const isLost = error instanceof ApiFailure && error.code === "ERR_NETWORK";
    if (pause === undefined || !isLost) throw error;
    if (pause > 0) await inSession(new Promise((resolve) => setTimeout(resolve, pause)));
    return repeatIfLost(send, pauses);
  });
