import { getMessages } from "core/talk/history";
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

/** Returns a function that ends it. */
export function startReading(pair: Pair): () => void {
  open = pair;
  return () => {
    markRead(pair); // a glance is enough
    if (isSame(pair, open)) open = undefined;
  };
}

/** The newest messages have come into sight, or have left it. */
export function noteEndSeen(pair: Pair, isSeen: boolean): void {
  const wasAway = isSame(pair, readingBack);
  readingBack = isSeen ? undefined : pair;
  if (isSeen && wasAway) markReadSoon(pair);
}

/** The people whose messages have come into sight, until the server is told. */
const marking = new Set<number>();

/** Tells the server that everything was read, once for messages that come together. */
export function markReadSoon(pair: Pair): void {
  if (marking.has(pair.peerId)) return;
  marking.add(pair.peerId);
  setTimeout(() => markRead(pair), 300);
}

/** Only what is shown can be read. */
function markRead(pair: Pair): void {
  if (!marking.delete(pair.peerId)) return;
  const list = getMessages(historyWith(pair));
  if (list && isWhole(list) && isReading(pair)) void chatInboxService.markConversationRead(pair.peerId);
}
