import { notifyManager } from "@tanstack/react-query";
import { createListeners } from "core/listeners";
import { log } from "core/log";
import { joinChanges } from "core/query/joinChanges";
import { storedValue } from "core/storage/storedValue";
import { useEffect, useSyncExternalStore } from "react";

/** A conversation, as its composer knows it. */
export interface Talk {
  userId?: number;
  /** Where its texts go: "5" is a person, "room:12" a room. None with the assistant, whose texts aren't stored. */
  place?: string;
}

/** A text that was sent, of which the server hasn't told that it has it. */
export interface UnsentText {
  /** Goes out with it, so that the server knows a repeat. */
  id: string;
  text: string;
  /** One that failed stands in the composer again, before whatever is typed there. */
  status: "sending" | "failed";
  createdAt: string;
  /** The number of the newest stored message at that moment: this one stands below it. */
  after: number;
}

interface Composer {
  text: string;
  /** Oldest first. */
  unsent: UnsentText[];
}

const blank: Composer = { text: "", unsent: [] };
const composers = new Map<string, Composer>();
const listeners = createListeners();
const nameOf = ({ userId, place }: Talk) => `${userId}:${place}`;

export const getComposer = (talk: Talk): Composer => composers.get(nameOf(talk)) ?? blank;

/** What stands in the composer of a conversation. Typing draws only those who show the text. */
export function useDraft(talk: Talk): string {
  const { userId, place } = talk;
  useEffect(() => {
    void restore({ userId, place }).then(() => forgetGivenUp({ userId, place }));
  }, [userId, place]);
  const getText = () => getComposer(talk).text;
  return useSyncExternalStore(listeners.add, getText, getText);
}

/** What has been sent from there and hasn't arrived. */
export function useUnsent(talk: Talk): UnsentText[] {
  const getUnsent = () => getComposer(talk).unsent;
  return useSyncExternalStore(listeners.add, getUnsent, getUnsent);
}

const saving = new Map<string, ReturnType<typeof setTimeout>>();

/** Each conversation has its own pause before the text is stored, so opening another one doesn't lose it. */
export function changeDraft(talk: Talk, text: string): void {
  composers.set(nameOf(talk), { ...getComposer(talk), text });
  listeners.tell();
  clearTimeout(saving.get(nameOf(talk)));
  saving.set(
    nameOf(talk),
    setTimeout(() => void save(talk), 180),
  );
}

export function changeComposer(talk: Talk, composer: Composer): void {
  composers.set(nameOf(talk), composer);
  // Together with the stored message that takes a text's place.
  notifyManager.schedule(listeners.tell);
  void save(talk);
}

const storedDraft = (talk: Talk) =>
  storedValue<string>(`chat_draft_v1:${nameOf(talk)}`, {
    initial: "",
    read: (stored) => stored,
    write: (words) => (words.trim() ? words : undefined),
  });

const storedUnsent = (talk: Talk) =>
  storedValue<UnsentText[]>(`chat_unsent_v1:${nameOf(talk)}`, {
    initial: [],
    write: (unsent) => (unsent.length > 0 ? JSON.stringify(unsent) : undefined),
  });

const isStored = ({ userId, place }: Talk) => userId !== undefined && place !== undefined;

/** What was last stored from here, or found. Another tab may have stored more. */
const kept = new Map<string, Composer>();

async function save(talk: Talk): Promise<void> {
  if (!isStored(talk)) return;
  clearTimeout(saving.get(nameOf(talk)));
  const [before, now] = [kept.get(nameOf(talk)) ?? blank, getComposer(talk)];
  kept.set(nameOf(talk), now);
  const joinUnsent = (unsent: UnsentText[]) =>
    joinChanges({ unsent: before.unsent }, { unsent: now.unsent }, { unsent }).values.unsent;
  await Promise.all([
    storedDraft(talk).update((stored) => replaceWords(stored, before.text, now.text)),
    storedUnsent(talk).update(joinUnsent),
  ]).catch((error) => log.failure("A draft can't be stored:", error));
}

/** Puts words in the place of those that stood there. Whatever else is stored was written in another tab. */
export function replaceWords(stored: string, before: string, now: string): string {
  const place = before ? `\n${stored}\n`.indexOf(`\n${before}\n`) : -1;
  const parts =
    place < 0
      ? [stored, now]
      : [stored.slice(0, Math.max(0, place - 1)), now, stored.slice(place + before.length + 1)];
  return parts.filter(Boolean).join("\n");
}

const restoring = new Map<string, Promise<void>>();

/** Brings back, once, what stood there when the app was closed. What was on its way then may have arrived or not. */
export function restore(talk: Talk): Promise<void> {
  if (!isStored(talk)) return Promise.resolve();
  const running = restoring.get(nameOf(talk)) ?? readStored(talk);
  restoring.set(nameOf(talk), running);
  return running;
}

async function readStored(talk: Talk): Promise<void> {
  const [text, stored] = await Promise.all([storedDraft(talk).get(), storedUnsent(talk).get()]).catch(
    (error): [string, UnsentText[]] => {
      log.failure("A draft can't be read:", error);
      return ["", []];
    },
  );
  if (composers.has(nameOf(talk))) return; // the person was faster
  kept.set(nameOf(talk), { text, unsent: stored });
  const { rest } = takeApart({ text, unsent: stored });
  const unsent = getWanted({ text, unsent: stored }).map((item) => ({ ...item, status: "failed" as const }));
  composers.set(nameOf(talk), { text: join(unsent, rest), unsent });
  listeners.tell();
}

/** Whoever took a failed text out of the composer has given it up. */
function getWanted(composer: Composer): UnsentText[] {
  const { returned } = takeApart(composer);
  return composer.unsent.filter((item) => item.status === "sending" || returned.includes(item));
}

function forgetGivenUp(talk: Talk): void {
  const composer = getComposer(talk);
  const unsent = getWanted(composer);
  if (unsent.length < composer.unsent.length) changeComposer(talk, { ...composer, unsent });
}

/** Which of the failed texts still stand in the composer as they came back, and what was typed after them. */
export function takeApart({ text, unsent }: Composer): { returned: UnsentText[]; rest: string } {
  let rest = text;
  const returned = unsent.filter((item) => {
    const isThere = item.status === "failed" && `${rest}\n`.startsWith(`${item.text}\n`);
    if (isThere) rest = rest.slice(item.text.length + 1);
    return isThere;
  });
  return { returned, rest };
}

/** Each on lines of its own, also whatever is typed next. */
export const join = (returned: UnsentText[], rest: string): string =>
  returned.map(({ text }) => `${text}\n`).join("") + rest;
