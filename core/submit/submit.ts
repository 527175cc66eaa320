import { apiClient, type Options } from "core/api/apiClient";
import { ApiFailure, UserError } from "core/api/failure";
import { generateRequestID } from "core/api/http";
import type { Json } from "core/api/records";
import { log } from "core/log";
import { readStoredUserId } from "core/session/storedAccount";
import { inSession } from "core/session/tokens";
import { personalValue } from "core/storage/storedValue";
import { type Doubt, isInDoubt, type Outcome, settle } from "./doubts";
import { agreeOnPrice, type Price } from "./price";
import { askForSecond, getAdvice, paymentQuestion, type Question } from "./questions";

/**
 * What to do if the response is lost, so that it is unknown whether the request went through:
 * - "retry": sends it again. For idempotent requests: a follow, a read mark.
 * - "no retry": does nothing, as the next read shows the current state. For a toggle, a change of status, a message.
 * - "ask": the user has to confirm the next request of this kind. For what would be duplicated: a post, a review.
 * - a `Payment`: like "ask", and a changed price must be confirmed, too.
 */
export type WhenLost = "retry" | "no retry" | "ask" | Ask | Payment;

export interface Ask extends Question {
  /** Requests of the same kind are possible duplicates. Defaults to method and path. Example: "order in shop 5". */
  kind?: string;
  /** Field for an idempotency key. With it the request is also retried. */
  key?: { field: string; create: () => string };
}

export type Payment = Ask & Price;

interface SubmitOptions extends Options {
  method?: "POST" | "PUT" | "DELETE";
  /** Delays in milliseconds before each retry. By default there is one retry, at once. */
  pauses?: number[];
}

/** Sends a request that changes something. The response to a payment also contains its `paidPrice`. */
export async function submit(
  path: string,
  body: object | undefined,
  whenLost: WhenLost,
  { method = "POST", pauses, headers, ...options }: SubmitOptions = {},
): Promise<Json> {
  const settings = { ...options, headers: { "x-request-id": generateRequestID(), ...headers } };
  const send = async (sent = body) => {
    const requests = {
      POST: () => apiClient.post(path, sent, settings),
      PUT: () => apiClient.put(path, sent, settings),
      DELETE: () => apiClient.delete(path, settings),
    };
    return (await requests[method]()).data;
  };
  if (whenLost === "no retry") return send();
  if (whenLost === "retry") return retry(send, pauses);

  const { kind = `${method} ${path}`, key, ...others }: Ask = whenLost === "ask" ? {} : whenLost;
  const payment = whenLost !== "ask" && "price" in whenLost ? whenLost : undefined;
  const question: Question = payment ? { question: paymentQuestion, ...others } : others;
  const doubts = await readDoubts();
  // Several comments may be sent quickly. A second payment needs a confirmation even while the first is pending.
  const isOpen = ({ id }: Doubt) => payment !== undefined || !underWay.has(id);
  if (isInDoubt(doubts.filter(isOpen), kind, Date.now())) await askForSecond(question);
  const paidPrice = payment && (await agreeOnPrice(payment));
  const keyed = key && { ...body, [key.field]: key.create() };
  // Each attempt has its own outcome: if a retry is rejected, the first request may still have gone through.
  const attempt = () => noteOutcome(kind, question, () => send(keyed));
  const answer = await (keyed ? retry(attempt) : attempt());
  return payment ? { ...answer, paidPrice: paidPrice as unknown as Json } : answer;
}

/** Only after a lost connection. After a timeout the server may still be processing the request. */
const isLost = (error: unknown) => error instanceof ApiFailure && error.code === "ERR_NETWORK";

const retry = (send: () => Promise<Json>, [pause, ...pauses]: number[] = [0]): Promise<Json> =>
  send().catch(async (error) => {
    if (pause === undefined || !isLost(error)) throw error;
    if (pause > 0) await inSession(new Promise((resolve) => setTimeout(resolve, pause)));
    return retry(send, pauses);
  });

/** Stored, since a doubt remains after the screen or the app was closed. */
const storedDoubts = personalValue<Doubt[]>("doubts", { initial: [] });
const ownDoubts = () => storedDoubts(readStoredUserId() ?? 0);

const readDoubts = () =>
  inSession(
    ownDoubts()
      .get()
      .catch((): Doubt[] => []),
  );

/** Requests that are still waiting for their response. */
const underWay = new Set<string>();

/** Stores the doubt before sending, as the app may be closed before the response arrives. */
async function noteOutcome(kind: string, question: Question, send: () => Promise<Json>): Promise<Json> {
  const own = ownDoubts();
  const doubt = { id: generateRequestID(), kind, at: Date.now() };
  // Sending must not fail because storage is full.
  const change = (next: (all: Doubt[]) => Doubt[]) =>
    own.update(next).catch((error) => log.failure("Failed to store the state of a request:", error));
  underWay.add(doubt.id);
  await inSession(change((all) => [...all, doubt]));
  const end = (outcome: Outcome) => {
    underWay.delete(doubt.id);
    void change((all) => settle(all, doubt, outcome));
  };
  try {
    const answer = await send();
    end("done");
    return answer;
  } catch (error) {
    const isRefused = error instanceof ApiFailure ? error.isUndone : error instanceof UserError;
    end(isRefused ? "refused" : "unknown");
    if (!isRefused && error instanceof ApiFailure) error.advice = getAdvice(question);
    throw error;
  }
}
