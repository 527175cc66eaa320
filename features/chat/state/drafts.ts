import { useEffect, useSyncExternalStore } from "react";
import { chatInboxService } from "../inbox/chatInboxService";
import type { Pair } from "./directMessages";

/** Whose composer it is. Without a person it is that of the assistant, whose text isn't stored. */
type Composer = Partial<Pair>;

const texts = new Map<string, string>();
const listeners = new Set<() => void>();
const nameOf = ({ userId, peerId }: Composer) => `${userId}:${peerId}`;

/** What stands in the composer of a conversation. Typing draws only those who show the text. */
export function useDraft({ userId, peerId }: Composer): string {
  const name = nameOf({ userId, peerId });
  const getText = () => texts.get(name) ?? "";
  useEffect(() => {
    if (userId && peerId) void restoreDraft({ userId, peerId });
  }, [userId, peerId]);
  return useSyncExternalStore(subscribe, getText, getText);
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

function show(composer: Composer, text: string): void {
  texts.set(nameOf(composer), text);
  for (const listener of listeners) listener();
}

async function restoreDraft(pair: Pair): Promise<void> {
  const stored = await chatInboxService.loadDraft(pair.userId, pair.peerId);
  if (!texts.has(nameOf(pair))) show(pair, stored); // else the person was faster
}

const saving = new Map<string, ReturnType<typeof setTimeout>>();

/** Each conversation has its own pause before the text is stored, so opening another one doesn't lose it. */
export function changeDraft(composer: Composer, text: string): void {
  show(composer, text);
  const { userId, peerId } = composer;
  if (!userId || !peerId) return;
  const name = nameOf(composer);
  clearTimeout(saving.get(name));
  saving.set(
    name,
    setTimeout(() => void chatInboxService.saveDraft(userId, peerId, text), 180),
  );
}

/**
 * Takes a text that is being sent out of its composer, where the next one can be written at once. It stays stored until
 * it has arrived (`forget`), and comes back if it doesn't (`putBack`).
 */
export function takeDraft(composer: Composer, sent: string): { forget: () => void; putBack: () => void } {
  const name = nameOf(composer);
  const taken = texts.get(name) ?? "";
  const isThere = taken.trim() === sent;
  if (isThere) show(composer, "");
  return {
    forget() {
      const { userId, peerId } = composer;
      if (!isThere || texts.get(name) || !userId || !peerId) return;
      clearTimeout(saving.get(name));
      void chatInboxService.clearDraft(userId, peerId);
    },
    putBack() {
      if (isThere) changeDraft(composer, [taken, texts.get(name)].filter(Boolean).join("\n"));
    },
  };
}
