import { apiClient, type Options } from "./apiClient";
import { generateRequestID } from "./http";
import { doOnce, type Once, repeatIfLost } from "./once";
import { isPayment, type Payment, pay, paymentQuestion } from "./pay";
import type { Json } from "./records";

/**
 * What somebody does, by what would happen if it arrived twice, since perhaps only the answer was lost:
 * - "harmless": nothing. A heart, or whom somebody follows, goes out once more by itself (a retry).
 * - "once": it would be there twice. It goes out again only to a server that remembers it (idempotency). With any other the
 *   app looks first whether it was done, and asks where it can't know.
 * - a `Payment` would be paid twice. It is treated alike, and nobody pays another sum than they have read.
 */
export type Deed = "harmless" | "once" | Harmless | Once | Payment;

interface Harmless {
  /** What can't wait for the person to try again goes out more often, after each of these. */
  pauses: number[];
}

interface SubmitOptions extends Options {
  method?: "POST" | "DELETE";
}

/** Sends what somebody does. An `upload` takes the same `deed`. */
export async function submit(
  path: string,
  body: object | undefined,
  deed: Deed,
  { method = "POST", headers, ...options }: SubmitOptions = {},
): Promise<Json> {
  const send = async (id: string, marks?: Record<string, string>, field?: string) => {
    const settings = { ...options, headers: { ...headers, ...marks, "x-request-id": id } };
    const sent = field ? { ...body, [field]: id } : body;
    const { data } = await (method === "DELETE"
      ? apiClient.delete(path, settings)
      : apiClient.post(path, sent, settings));
    return data;
  };
  if (deed === "harmless" || (deed !== "once" && "pauses" in deed)) {
    const id = generateRequestID();
    return repeatIfLost(() => send(id), deed === "harmless" ? [0] : deed.pauses);
  }
  const once = deed === "once" ? {} : deed;
  const question = isPayment(once) ? paymentQuestion : undefined;
  const sendOnce = (marks?: Record<string, string>) =>
    doOnce(path, body, { question, ...once }, (id) => send(id, marks, once.key?.field));
  return isPayment(once) ? pay(once, sendOnce) : sendOnce();
}
