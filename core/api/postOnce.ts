import { apiClient } from "./apiClient";
import { ApiFailure } from "./failure";
import { generateRequestID } from "./http";
import type { Json } from "./records";

interface Sent {
  requestId: string;
  at: number;
}

/** What was sent without an answer, by what it was. */
const unanswered = new Map<string, Sent>();

/** By then people have seen whether it was done. Whoever sends the same once more wants it once more. */
const longestDoubt = 10 * 60_000;

/**
 * Sends what must not happen twice: a payment, say. Perhaps only the answer was lost, so the same sent again carries the
 * same `x-request-id`, by which the server knows that it was done.
 */
export async function postOnce(path: string, body: object, headers?: Record<string, string>): Promise<Json> {
  const { data } = await sendOnce([path, body], (mark) =>
    apiClient.post(path, body, { headers: { ...headers, ...mark } }),
  );
  return data;
}

/** The same for what is sent in another way: a file, say. `deed` tells it from others, and `mark` goes into its headers. */
export async function sendOnce<Answer>(
  deed: unknown,
  send: (mark: { "x-request-id": string }) => Promise<Answer>,
  createId = generateRequestID,
): Promise<Answer> {
  const key = JSON.stringify(deed);
  const last = unanswered.get(key);
  const isInDoubt = last !== undefined && Date.now() - last.at < longestDoubt;
  const requestId = isInDoubt ? last.requestId : createId();
  unanswered.set(key, { requestId, at: Date.now() });
  try {
    const answer = await send({ "x-request-id": requestId });
    unanswered.delete(key);
    return answer;
  } catch (error) {
    if (error instanceof ApiFailure && !error.isInDoubt) unanswered.delete(key);
    throw error;
  }
}
