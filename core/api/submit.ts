import { getFormat } from "core/language/formats";
import { getTranslation, type TextKey } from "core/language/useTranslation";
import { log } from "core/log";
import { inSession } from "core/session/tokens";
import { readStoredUserId } from "core/session/whoIsHere";
import { personalValue, type StoredValue } from "core/storage/storedValue";
import { dialog } from "core/ui/dialog";
import { apiClient, type Options } from "./apiClient";
import { ApiFailure, Declined, UserError } from "./failure";
import { generateRequestID } from "./http";
import { type Json, list, number } from "./records";
import { hasSkill } from "./skills";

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

interface Question {
  title: TextKey;
  message: TextKey;
  yes: TextKey;
}

const usualQuestion: Question = {
  title: "app.again.title",
  message: "app.again.message",
  yes: "app.again.yes",
};
const paymentQuestion: Question = {
  title: "wallet.payment.again.title",
  message: "wallet.payment.again.message",
  yes: "wallet.payment.again.yes",
};

interface Once {
  /** By what it is the same deed, where not by all that is sent. */
  by?: unknown;
  /** What it has in common with another one that may be meant as the same: the shop of an order, say. */
  like?: unknown;
  /** How long the same is meant only once. Later whoever sends it wants it once more. */
  doubt?: number;
  /**
   * What of this kind the person has by now, as the server would have answered it; or the address of that list. What is new
   * there after an answer was lost is what has been done.
   */
  look?: string | (() => Promise<Json[]>);
  /** Asked where there may be a first one already. */
  question?: Question;
  /** The field that names the deed, where every server knows it again by one. */
  key?: { field: string; create: () => string };
}

export interface Price {
  /** The sum that stands on the screen. */
  price: number;
  /** What it costs by now. */
  readPrice?: () => Promise<number>;
  /** How the screen writes the price. */
  write?: (price: number) => string;
}

type Payment = Once & Price;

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
  const sendOnce = (marks?: Record<string, string>) =>
    doOnce(path, body, once, (id) => send(id, marks, once.key?.field));
  return "price" in once ? pay(once as Payment, sendOnce) : sendOnce();
}

/** The line has broken off. Whoever is only slow may still be at work. */
const isLost = (error: unknown) => error instanceof ApiFailure && error.code === "ERR_NETWORK";

const repeatIfLost = (send: () => Promise<Json>, [pause, ...pauses]: number[]): Promise<Json> =>
  send().catch(async (error) => {
    if (pause === undefined || !isLost(error)) throw error;
    if (pause > 0) await inSession(new Promise((resolve) => setTimeout(resolve, pause)));
    return repeatIfLost(send, pauses);
  });

interface Sent {
  path: string;
  /** What was sent, as text. */
  deed: string;
  like: string;
  requestId: string;
  at: number;
  /** The ids of what was there before, as long as whatever is new there must be this one. */
  known?: string[];
}

/** What somebody has sent without an answer. The doubt outlasts the screen, and a new start of the app. */
const unanswered = personalValue<Sent[]>("unanswered", { initial: [] });

/** By then people have seen whether it was done. */
const longestDoubt = 10 * 60_000;
export const longestMemory = 24 * 3_600_000;

async function doOnce(
  path: string,
  body: object | undefined,
  once: Once | Payment,
  send: (requestId: string) => Promise<Json>,
): Promise<Json> {
  const { by = body, like = by, doubt = longestDoubt, look, key } = once;
  const { question = "price" in once ? paymentQuestion : usualQuestion } = once;
  const own = unanswered(readStoredUserId() ?? 0);
  const deed = JSON.stringify([path, by]);
  const kind = JSON.stringify([path, like]);
  const isRemembered = key !== undefined || hasSkill("repeats");

  const isOpen = (sent: Sent) => Date.now() - sent.at < (sent.deed === deed ? doubt : longestMemory);
  const sentBefore = await inSession(own.get().catch(() => []));
  const alike = sentBefore.filter((sent) => (sent.deed === deed || sent.like === kind) && isOpen(sent));
  const same = isRemembered ? alike.find((sent) => sent.deed === deed) : undefined;
  const doubtful = alike.filter((sent) => sent !== same);
  const there = isRemembered || !look ? undefined : await readThere(look);
  if (doubtful.length > 0) {
    const done = findDone(doubtful, there);
    const isThis = sentBefore.every((sent) => sent.path !== path || sent.deed === deed);
    if (done !== null && !(done && isThis)) await askForSecond(question);
    await change(own, (all) => all.filter((sent) => !doubtful.some(({ deed }) => deed === sent.deed)));
    if (done && isThis) return done;
  }

  const requestId = same?.requestId ?? (key?.create ?? generateRequestID)();
  const known = there?.map(idOf);
  const note = { path, deed, like: kind, requestId, at: Date.now(), known };
  /** For the others of its kind, what is new there may be this one from now on. */
  const forget = () =>
    void change(own, (all) =>
      all
        .filter((sent) => sent.deed !== deed)
        .map((sent) => (sent.path === path ? { ...sent, known: undefined } : sent)),
    );
  await inSession(
    change(own, (all) => [
      ...all.filter((sent) => sent.deed !== deed && Date.now() - sent.at < longestMemory),
      note,
    ]),
  );
  try {
    const answer = await repeatIfLost(() => send(requestId), isRemembered ? [0] : []);
    forget();
    return answer;
  } catch (error) {
    const isRefused = error instanceof ApiFailure && !error.isInDoubt;
    if (isRefused || error instanceof UserError) forget();
    throw error;
  }
}

/** None where the server can't tell. Without a line nothing is sent: later nobody would know whether it had arrived. */
async function readThere(look: NonNullable<Once["look"]>): Promise<Json[] | undefined> {
  try {
    if (typeof look !== "string") return await look();
    const { data } = await apiClient.get(look);
    return list(Array.isArray(data) ? data : Object.values(data).find(Array.isArray), (item) => item);
  } catch (error) {
    if (isLost(error)) throw error;
    return undefined;
  }
}

const idOf = ({ id, ID }: Json): string => String(id ?? ID);

/** What was done after all: null when nothing was, undefined when nobody can tell. */
function findDone(doubtful: Sent[], there?: Json[]): Json | null | undefined {
  const known = doubtful.flatMap((sent) => (sent.known ? [sent.known] : []));
  if (!there || known.length < doubtful.length) return undefined;
  return there.find((item) => known.some((ids) => !ids.includes(idOf(item)))) ?? null;
}

async function askForSecond({ title, message, yes }: Question): Promise<void> {
  const { t } = getTranslation();
  await askToGoOn({ title: t(title), message: t(message), yes: t(yes) });
}

async function askToGoOn(words: { title: string; message: string; yes: string }): Promise<void> {
  const isMeant = await inSession(dialog.confirm({ ...words, isOffer: true }));
  if (!isMeant) throw new Declined();
}

/** A full device keeps nobody from sending. */
const change = (own: StoredValue<Sent[]>, next: (all: Sent[]) => Sent[]) =>
  own.update(next).catch((error) => log.failure("What was sent can't be noted:", error));

/** If it costs another sum by now, the buyer reads that and decides anew. The answer tells what was paid as `paidPrice`. */
async function pay(payment: Payment, send: (marks?: Record<string, string>) => Promise<Json>): Promise<Json> {
  const { price, readPrice, write = writeQmx } = payment;
  const payNow = async (newPrice: number) => {
    const { t } = getTranslation();
    await askToGoOn({
      title: t("wallet.payment.changed"),
      message: t("wallet.payment.newPrice", { price: write(newPrice) }),
      yes: t("wallet.payment.agree"),
    });
    return pay({ ...payment, price: newPrice }, send);
  };
  if (!hasSkill("prices")) {
    const now = readPrice ? await readPrice() : price;
    return now === price ? { ...(await send()), paidPrice: price as unknown as Json } : payNow(now);
  }
  try {
    return { ...(await send({ "x-seen-price": String(price) })), paidPrice: price as unknown as Json };
  } catch (error) {
    if (!(error instanceof ApiFailure && error.code === "price_changed")) throw error;
    return payNow(number(error.body.price));
  }
}

const writeQmx = (price: number) => getFormat(getTranslation().language).amount(price);
