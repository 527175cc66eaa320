import { getTranslation, type TextKey } from "core/language/useTranslation";
import { log } from "core/log";
import { getSession } from "core/session/session";
import { inSession } from "core/session/tokens";
import { personalValue, type StoredValue } from "core/storage/storedValue";
import { dialog } from "core/ui/dialog";
import { apiClient } from "./apiClient";
import { ApiFailure } from "./failure";
import { generateRequestID } from "./http";
import type { Json } from "./records";

interface Sent {
  /** What was sent, as text. */
  deed: string;
  requestId: string;
  at: number;
}

/** What somebody has sent without an answer. The doubt outlasts the screen, and a new start of the app. */
const unanswered = personalValue<Sent[]>("unanswered", { initial: [] });
const getOwn = () => unanswered(getSession().user?.ID ?? 0);

const hasPassed = ({ at }: Sent, time: number) => Date.now() - at >= time;
/** By then people have seen whether it was done. Whoever sends the same once more wants it once more. */
const longestDoubt = 10 * 60_000;
export const longestMemory = 24 * 3_600_000;

/**
 * Sends what must not happen twice: a payment, say. Perhaps only the answer was lost, so the same sent again carries the
 * same `x-request-id`, by which the server knows that it was done. `known` says by what it is the same, and for how long.
 */
export async function postOnce(
  path: string,
  body: object,
  headers?: Record<string, string>,
  known: { by?: object; doubt?: number } = {},
): Promise<Json> {
  const { by = body, doubt } = known;
  const send = (mark: object) => apiClient.post(path, body, { headers: { ...headers, ...mark } });
  return (await sendOnce([path, by], send, undefined, doubt)).data;
}

/** The same for what is sent in another way: a file, say. `deed` tells it from others, and `mark` goes into its headers. */
export async function sendOnce<Answer>(
  deed: unknown,
  send: (mark: { "x-request-id": string }) => Promise<Answer>,
  createId = generateRequestID,
  doubt = longestDoubt,
): Promise<Answer> {
  const own = getOwn();
  const text = JSON.stringify(deed);
  const forget = () => void change(own, (all) => all.filter((sent) => sent.deed !== text));
  const requestId = await inSession(note(own, text, createId, doubt));
  try {
    const answer = await send({ "x-request-id": requestId });
    forget();
    return answer;
  } catch (error) {
    if (error instanceof ApiFailure && !error.isInDoubt) forget();
    throw error;
  }
}

async function note(
  own: StoredValue<Sent[]>,
  deed: string,
  createId: () => string,
  doubt: number,
): Promise<string> {
  let requestId = createId();
  await change(own, (all) => {
    const last = all.find((sent) => sent.deed === deed);
    if (last && !hasPassed(last, doubt)) requestId = last.requestId;
    const others = all.filter((sent) => sent !== last && !hasPassed(sent, longestMemory));
    return [...others, { deed, requestId, at: Date.now() }];
  });
  return requestId;
}

/** A full device keeps nobody from sending. */
const change = (own: StoredValue<Sent[]>, next: (all: Sent[]) => Sent[]) =>
  own.update(next).catch((error) => log.failure("What was sent can't be noted:", error));

/**
 * Asks first when something like it got no answer: perhaps this one would be the second. Sent unchanged it is the same for
 * the server, and no second one. `isAlike` compares what was sent to the same path.
 */
export async function confirmSecond(
  path: string,
  body: object,
  isAlike: (sent: Json) => boolean,
  question: { title: TextKey; message: TextKey; yes: TextKey },
  doubt = longestDoubt,
): Promise<boolean> {
  const own = getOwn();
  const text = JSON.stringify([path, body]);
  const isFirst = (sent: Sent) => {
    if (sent.deed === text) return hasPassed(sent, doubt);
    const [sentTo, sentBody] = JSON.parse(sent.deed);
    return sentTo === path && !hasPassed(sent, longestMemory) && isAlike(sentBody);
  };
  const all = await own.get().catch(() => []);
  if (!all.some(isFirst)) return true;
  const { t } = getTranslation();
  const [title, message, yes] = [t(question.title), t(question.message), t(question.yes)];
  const isMeant = await dialog.confirm({ title, message, yes, isOffer: true });
  if (isMeant) await change(own, (all) => all.filter((sent) => !isFirst(sent)));
  return isMeant;
}
