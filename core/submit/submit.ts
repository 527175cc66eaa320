import { apiClient, type Options } from "core/api/apiClient";
import { ApiFailure, UserError } from "core/api/failure";
import { generateRequestID } from "core/api/http";
import type { Json } from "core/api/records";
import { log } from "core/log";
import { getNetworkRuntimeSnapshot } from "core/network/networkHealth";
import { inSession } from "core/session/tokens";
import { readStoredUserId } from "core/session/whoIsHere";
import { personalValue } from "core/storage/storedValue";
import { type Doubt, isInDoubt, type Outcome, settle } from "./doubts";
import { agreeOnPrice, type Price } from "./price";
import { askForSecond, getAdvice, paymentQuestion, type Question } from "./questions";

/**
 * What happens when an answer is lost, so that nobody knows whether the request went through:
 * - "retry": it is sent once more. For what may arrive twice: a follow, a mark.
 * - "no retry": the next answer or reading shows how it stands. For a toggle, a change of status, a message.
 * - "ask": the user is asked before another one of its kind is sent. For what would be there twice: a post, a review.
 * - a `Payment`: likewise, and nobody pays a price that has changed since they read it.
 */
export type WhenLost = "retry" | "no retry" | "ask" | { pauses: number[] } | Ask | Payment;

export interface Ask extends Question {
  /** What makes another request one of the same kind, unless it's the path: "order in shop 5". */
  kind?: string;
  /** The field for an id by which the server recognises a retry. With it the request is sent once more, too. */
  key?: { field: string; create: () => string };
}

export type Payment = Ask & Price;

interface SubmitOptions extends Options {
  method?: "POST" | "DELETE";
}

/** Sends what the user does. The answer to a payment also tells its `paidPrice`. */
export async function submit(
  path: string,
  body: object | undefined,
  whenLost: WhenLost,
  { method = "POST", headers, ...options }: SubmitOptions = {},
): Promise<Json> {
  const settings = { ...options, headers: { "x-request-id": generateRequestID(), ...headers } };
  const send = async (sent = body) => {
    const isPost = method === "POST";
    const { data } = await (isPost ? apiClient.post(path, sent, settings) : apiClient.delete(path, settings));
    return data;
  };
  if (whenLost === "no retry") return send();
  if (whenLost === "retry") return retry(send);
  if (whenLost !== "ask" && "pauses" in whenLost) return retry(send, whenLost.pauses);

  const { kind = `${method} ${path}`, key, ...others }: Ask = whenLost === "ask" ? {} : whenLost;
  const payment = whenLost !== "ask" && "price" in whenLost ? whenLost : undefined;
  const question: Question = payment ? { question: paymentQuestion, ...others } : others;
  const doubts = await readDoubts();
  // Comments may follow each other quickly. A second payment is asked about even while the first is under way.
  const isOpen = ({ id }: Doubt) => payment !== undefined || !underWay.has(id);
  if (isInDoubt(doubts.filter(isOpen), kind, Date.now())) await askForSecond(question);
  const paidPrice = payment && (await agreeOnPrice(payment));
  const keyed = key && { ...body, [key.field]: key.create() };
  // Each try has an outcome of its own: when a retry is turned away, the first one may still have gone through.
  const attempt = () => noteOutcome(kind, question, () => send(keyed));
  const answer = await (keyed ? retry(attempt) : attempt());
  return payment ? { ...answer, paidPrice: paidPrice as unknown as Json } : answer;
}

/** Only a line that broke off: a server that is slow may still be at work. */
const isLost = (error: unknown) => error instanceof ApiFailure && error.code === "ERR_NETWORK";

const retry = (send: () => Promise<Json>, [pause, ...pauses]: number[] = [0]): Promise<Json> =>
  send().catch(async (error) => {
    if (pause === undefined || !isLost(error)) throw error;
    if (pause > 0) await inSession(new Promise((resolve) => setTimeout(resolve, pause)));
    return retry(send, pauses);
  });

/** Stored, as the doubt outlasts the screen and a restart. */
const storedDoubts = personalValue<Doubt[]>("doubts", { initial: [] });
const ownDoubts = () => storedDoubts(readStoredUserId() ?? 0);

const readDoubts = () =>
  inSession(
    ownDoubts()
      .get()
      .catch((): Doubt[] => []),
  );

/** Requests of this app that still wait for an answer. */
const underWay = new Set<string>();

/** Notes the request before it leaves: the app may be closed before the answer comes. */
async function noteOutcome(kind: string, question: Question, send: () => Promise<Json>): Promise<Json> {
  const own = ownDoubts();
  const doubt = { id: generateRequestID(), kind, at: Date.now() };
  // A full device must not keep the user from sending.
  const change = (next: (all: Doubt[]) => Doubt[]) =>
    own.update(next).catch((error) => log.failure("What was sent can't be noted:", error));
  underWay.add(doubt.id);
  await inSession(change((all) => [...all, doubt]));
  const { isConnected } = getNetworkRuntimeSnapshot().connectivity;
  const end = (outcome: Outcome) => {
    underWay.delete(doubt.id);
    void change((all) => settle(all, doubt, outcome));
  };
  try {
    const answer = await send();
    end("done");
    return answer;
  } catch (error) {
    const isStuck = !isConnected && isLost(error); // it never got off the device
    const isRefused =
      isStuck || (error instanceof ApiFailure ? !error.isInDoubt : error instanceof UserError);
    end(isRefused ? "refused" : "unknown");
    if (!isRefused && error instanceof ApiFailure) error.advice = getAdvice(question);
    throw error;
  }
}
