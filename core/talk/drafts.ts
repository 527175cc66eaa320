import { notifyManager } from "@tanstack/react-query";
import { createListeners } from "core/listeners";
import { log } from "core/log";
import { joinChanges } from "core/query/joinChanges";
import { storedValue } from "core/storage/storedValue";
import { useEffect, useSyncExternalStore } from "react";
import type { OwnItem } from "./messageList";

/** A conversation, as its composer knows it. */
export interface Talk {
  userId?: number;
  /** Where its texts go: "5" is a person, "room:12" a room. None with the assistant, whose texts aren't stored. */
  place?: string;
}

/** A message that was sent, or waits for that: nobody has told that the server has it. */
export interface Unsent extends OwnItem {
  /** One that failed waits in the composer. A text stands there before whatever is typed. */
  status: "sending" | "failed";
  /** When its request failed. Until then only its answer tells what has become of it. */
  lostAt?: number;
  /** Deleted before its number was known. It isn't shown, and the message goes as soon as it can be told which it is. */
  isTakenBack?: boolean;
}

interface Composer {
  text: string;
  /** Oldest first. */
  unsent: Unsent[];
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

/** What has been sent from there, and nobody has told yet that it has arrived. */
export function useUnsent(talk: Talk): Unsent[] {
  const getUnsent = () => getComposer(talk).unsent;
  return useSyncExternalStore(listeners.add, getUnsent, getUnsent).filter(({ isTakenBack }) => !isTakenBack);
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
  storedValue<Unsent[]>(`chat_unsent_v1:${nameOf(talk)}`, {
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
  const joinUnsent = (unsent: Unsent[]) =>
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
    (error): [string, Unsent[]] => {
      log.failure("A draft can't be read:", error);
      return ["", []];
    },
  );
  if (composers.has(nameOf(talk))) return; // the person was faster
  kept.set(nameOf(talk), { text, unsent: stored });
  const { rest } = takeApart({ text, unsent: stored });
  const unsent = getWanted({ text, unsent: stored }).map(
    (item): Unsent => ({ lostAt: 0, ...item, status: "failed" }),
  );
  composers.set(nameOf(talk), { text: join(unsent.filter(isFailedText), rest), unsent });
  listeners.tell();
}

/** Of these the words stand in the composer, unless somebody has changed them. */
export const isFailedText = ({ type, status, isTakenBack }: Unsent): boolean =>
  type === "text" && status === "failed" && !isTakenBack;

/** A failed text that was taken out of the composer has been given up. */
function getWanted(composer: Composer): Unsent[] {
  const { returned } = takeApart(composer);
  return composer.unsent.filter((item) => !isFailedText(item) || returned.includes(item));
}

function forgetGivenUp(talk: Talk): void {
  const composer = getComposer(talk);
  const unsent = getWanted(composer);
  if (unsent.length < composer.unsent.length) changeComposer(talk, { ...composer, unsent });
}

/** Which of the failed texts still stand in the composer as they came back, and what was typed after them. */
export function takeApart({ text, unsent }: Composer): { returned: Unsent[]; rest: string } {
  let rest = text;
  const returned = unsent.filter((item) => {
    const isThere = isFailedText(item) && `${rest}\n`.startsWith(`${item.text}\n`);
    if (isThere) rest = rest.slice(item.text.length + 1);
    return isThere;
  });
  return { returned, rest };
}

/** Each on lines of its own, also whatever is typed next. */
export const join = (returned: Unsent[], rest: string): string =>
  returned.map(({ text }) => `${text}\n`).join("") + rest;
