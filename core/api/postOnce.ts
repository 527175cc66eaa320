import { apiClient } from "./apiClient";
import { ApiFailure } from "./failure";
import { generateRequestID } from "./http";
import type { Json } from "./records";

/** The ids of what was sent without an answer, by what it was. */
const unanswered = new Map<string, string>();

/**
 * Sends what must not happen twice: a payment, say. Perhaps only the answer was lost, so the same sent again carries the
 * same `x-request-id`, by which the server knows that it was done.
 */
export async function postOnce(path: string, body: object, headers?: Record<string, string>): Promise<Json> {
  const deed = JSON.stringify([path, body]);
  const requestId = unanswered.get(deed) ?? generateRequestID();
  unanswered.set(deed, requestId);
  try {
    const { data } = await apiClient.post(path, body, { headers: { ...headers, "x-request-id": requestId } });
    unanswered.delete(deed);
    return data;
  } catch (error) {
    if (error instanceof ApiFailure && error.status) unanswered.delete(deed);
    throw error;
  }
}
