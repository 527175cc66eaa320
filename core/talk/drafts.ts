import { notifyManager } from "@tanstack/react-query";
import { createListeners } from "core/listeners";
import { log } from "core/log";
import { mergeChanges } from "core/query/mergeChanges";
import { storedValue } from "core/storage/storedValue";
import { useEffect, useSyncExternalStore } from "react";
import type { OwnItem } from "./messageList";

/** Identifies a conversation and its composer. */
export interface Talk {
  userId?: number;
  /** "5" for a user, "room:12" for a room. Undefined for the assistant, whose drafts aren't stored. */
  place?: string;
}

/**
 * A message that the server hasn't confirmed yet. If it fails, it returns to the composer; a text is inserted before what
 * the user is typing.
 *
 * | `status` | `isLost` | `after` |                                                                             |
 * | -------- | -------- | ------- | --------------------------------------------------------------------------- |
 * | sending  |          | yes     | Queued, or waiting for its response.                                        |
 * | failed   | yes      | yes     | The response was lost, or the app was closed: the message may have arrived. |
 * | sending  | yes      | yes     | Queued again. It is only sent if the newest messages don't contain it.      |
 * | failed   |          |         | Refused, or never sent.                                                     |
 *
 * A lost message is removed here once the server returns an equal one that is newer than `after`. For other equal items,
 * `after` moves up to that one. If the earlier messages can't be loaded, there is no `after`: the message is sent all the
 * same, but can't be recognised.
 *
 * Deleting an unsent message removes it only here. If its response still arrives, that tells the id to delete.
 */
export interface Unsent extends OwnItem {
  status: "sending" | "failed";
  isLost?: boolean;
}

export function toFailed(item: Unsent): Unsent {
  const isLost = item.isLost && item.after !== undefined;
  return { ...item, status: "failed", isLost, after: isLost ? item.after : undefined };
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

/** The draft in the composer of a conversation. Typing only re-renders components that use this hook. */
export function useDraft(talk: Talk): string {
  const { userId, place } = talk;
  useEffect(() => {
    void restore({ userId, place }).then(() => forgetGivenUp({ userId, place }));
  }, [userId, place]);
  const getText = () => getComposer(talk).text;
  return useSyncExternalStore(listeners.add, getText, getText);
}

/** Messages of this conversation that the server hasn't confirmed yet. */
export function useUnsent(talk: Talk): Unsent[] {
  const getUnsent = () => getComposer(talk).unsent;
  return useSyncExternalStore(listeners.add, getUnsent, getUnsent);
}

const saving = new Map<string, ReturnType<typeof setTimeout>>();

/** Stores the draft with a debounce for each conversation, so that opening another one doesn't cancel it. */
export function changeDraft(talk: Talk, text: string): void {
  composers.set(nameOf(talk), { ...getComposer(talk), text });
  listeners.emit();
  clearTimeout(saving.get(nameOf(talk)));
  saving.set(
    nameOf(talk),
    setTimeout(() => void save(talk), 180),
  );
}

export function changeComposer(talk: Talk, composer: Composer): void {
  composers.set(nameOf(talk), composer);
  // In the same batch as the stored message that replaces it.
  notifyManager.schedule(listeners.emit);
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

/** What this tab has last stored or read. Another tab may have stored more. */
const kept = new Map<string, Composer>();

async function save(talk: Talk): Promise<void> {
  if (!isStored(talk)) return;
  clearTimeout(saving.get(nameOf(talk)));
  const [before, now] = [kept.get(nameOf(talk)) ?? blank, getComposer(talk)];
  kept.set(nameOf(talk), now);
  const joinUnsent = (unsent: Unsent[]) =>
    mergeChanges({ unsent: before.unsent }, { unsent: now.unsent }, { unsent }).values.unsent;
  await Promise.all([
    storedDraft(talk).update((stored) => replaceWords(stored, before.text, now.text)),
    storedUnsent(talk).update(joinUnsent),
  ]).catch((error) => log.failure("Failed to store a draft:", error));
}

/** Replaces this tab's part of the stored draft. The rest was written in other tabs. */
export function replaceWords(stored: string, before: string, now: string): string {
  const place = before ? `\n${stored}\n`.indexOf(`\n${before}\n`) : -1;
  const parts =
    place < 0
      ? [stored, now]
      : [stored.slice(0, Math.max(0, place - 1)), now, stored.slice(place + before.length + 1)];
  return parts.filter(Boolean).join("\n");
}

const restoring = new Map<string, Promise<void>>();

/** Restores draft and unsent messages once after a start. Messages that were being sent may have arrived. */
export function restore(talk: Talk): Promise<void> {
  if (!isStored(talk)) return Promise.resolve();
  const running = restoring.get(nameOf(talk)) ?? readStored(talk);
  restoring.set(nameOf(talk), running);
  return running;
}

async function readStored(talk: Talk): Promise<void> {
  const [text, stored] = await Promise.all([storedDraft(talk).get(), storedUnsent(talk).get()]).catch(
    (error): [string, Unsent[]] => {
      log.failure("Failed to read a draft:", error);
      return ["", []];
    },
  );
  if (composers.has(nameOf(talk))) return; // the user has already started typing
  kept.set(nameOf(talk), { text, unsent: stored });
  const { rest } = takeApart({ text, unsent: stored });
  const unsent = getWanted({ text, unsent: stored }).map((item) =>
    item.status === "sending" ? toFailed({ ...item, isLost: true }) : item,
  );
  composers.set(nameOf(talk), { text: join(unsent.filter(isFailedText), rest), unsent });
  listeners.emit();
}

/** The text of such a message is in the composer, unless the user has changed it. */
export const isFailedText = ({ type, status }: Unsent): boolean => type === "text" && status === "failed";

/** If the user has removed a failed text from the composer, the message is discarded. */
function getWanted(composer: Composer): Unsent[] {
  const { returned } = takeApart(composer);
  return composer.unsent.filter((item) => !isFailedText(item) || returned.includes(item));
}

function forgetGivenUp(talk: Talk): void {
  const composer = getComposer(talk);
  const unsent = getWanted(composer);
  if (unsent.length < composer.unsent.length) changeComposer(talk, { ...composer, unsent });
}

/** Splits the composer's text into the unchanged failed messages and what was typed after them. */
export function takeApart({ text, unsent }: Composer): { returned: Unsent[]; rest: string } {
  let rest = text;
  const returned = unsent.filter((item) => {
    const isThere = isFailedText(item) && `${rest}\n`.startsWith(`${item.text}\n`);
    if (isThere) rest = rest.slice(item.text.length + 1);
    return isThere;
  });
  return { returned, rest };
}

/** Each text is on its own line, and so is what the user types next. */
export const join = (returned: Unsent[], rest: string): string =>
  returned.map(({ text }) => `${text}\n`).join("") + rest;
