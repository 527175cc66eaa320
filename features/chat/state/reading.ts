import { getHistory } from "core/talk/history";
import { isWhole } from "core/talk/messageList";
import { isAppActive } from "platform/appState";
import { chatInboxService } from "../inbox/chatInboxService";
import { historyWith, type Pair } from "./directMessages";

/** The conversation whose screen is in front. */
let open: Pair | undefined;
/** Where they read further up. */
let readingBack: Pair | undefined;

const isSame = (pair: Pair, other?: Pair): boolean =>
  pair.userId === other?.userId && pair.peerId === other.peerId;

/** Whether the newest messages of a conversation are before the person's eyes. */
export const isReading = (pair: Pair): boolean =>
  isSame(pair, open) && !isSame(pair, readingBack) && isAppActive();

/** Gives back how to end that. */
export function startReading(pair: Pair): () => void {
  open = pair;
  return () => {
    if (isSame(pair, open)) open = undefined;
  };
}

/** The newest messages have come into sight, or have left it. */
export function noteEndSeen(pair: Pair, isSeen: boolean): void {
  const wasAway = isSame(pair, readingBack);
  readingBack = isSeen ? undefined : pair;
  if (isSeen && wasAway) markReadSoon(pair);
}

const marking = new Set<number>();

/** Tells the server that everything was read, once for messages that come together. Only what is shown can be. */
export function markReadSoon(pair: Pair): void {
  const { peerId } = pair;
  if (marking.has(peerId)) return;
  marking.add(peerId);
  setTimeout(() => {
    marking.delete(peerId);
    const list = getHistory(historyWith(pair));
    if (list && isWhole(list) && isReading(pair)) void chatInboxService.markConversationRead(peerId);
  }, 300);
}
