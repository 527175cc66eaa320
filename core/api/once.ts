import { getTranslation, type TextKey } from "core/language/useTranslation";
import { log } from "core/log";
import { inSession } from "core/session/tokens";
import { readStoredUserId } from "core/session/whoIsHere";
import { personalValue, type StoredValue } from "core/storage/storedValue";
import { dialog } from "core/ui/dialog";
import { apiClient } from "./apiClient";
import { ApiFailure, Declined, UserError } from "./failure";
import { generateRequestID } from "./http";
import { type Json, list } from "./records";
import { hasSkill } from "./skills";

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

export interface Once {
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

/** The line has broken off. Whoever is only slow may still be at work. */
const isLost = (error: unknown) => error instanceof ApiFailure && error.code === "ERR_NETWORK";

export const repeatIfLost = (send: () => Promise<Json>, [pause, ...pauses]: number[]): Promise<Json> =>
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

/** See `Deed`. */
export async function doOnce(
  path: string,
  body: object | undefined,
  once: Once,
  send: (requestId: string) => Promise<Json>,
): Promise<Json> {
  const { by = body, like = by, doubt = longestDoubt, look, question = usualQuestion, key } = once;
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
    // Whoever is turned away hears nothing of an earlier try.
    const isRefused = error instanceof ApiFailure && !error.isInDoubt && !(same && error.isTurnedAway);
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

export async function askToGoOn(words: { title: string; message: string; yes: string }): Promise<void> {
  const isMeant = await inSession(dialog.confirm({ ...words, isOffer: true }));
  if (!isMeant) throw new Declined();
}

/** A full device keeps nobody from sending. */
const change = (own: StoredValue<Sent[]>, next: (all: Sent[]) => Sent[]) =>
  own.update(next).catch((error) => log.failure("What was sent can't be noted:", error));
