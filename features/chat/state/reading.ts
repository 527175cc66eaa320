import { getMessages } from "core/talk/history";
import { getNewestId, isWhole } from "core/talk/messageList";
import { isAppActive } from "platform/appState";
import { chatInboxService } from "../inbox/chatInboxService";
import { historyWith, type Pair } from "./directMessages";

const keyOf = ({ userId, peerId }: Pair) => `${userId} ${peerId}`;

/** The conversation whose screen has focus. */
let open: string | undefined;
/** The newest message in it when the server was last told that all is read. */
let told: number | undefined;
/** Conversations in which the user has scrolled up. */
const readingBack = new Set<string>();

/** Whether the newest messages of a conversation are visible. */
export const isReading = (pair: Pair): boolean =>
  keyOf(pair) === open && !readingBack.has(keyOf(pair)) && isAppActive();

/** Returns a function that ends it. */
export function startReading(pair: Pair): () => void {
  open = keyOf(pair);
  told = undefined;
  return () => {
    void markRead(pair); // even if it was open only briefly
    if (keyOf(pair) === open) open = undefined;
  };
}

/** Called when the newest messages scroll into view or out of it. */
export function noteEndSeen(pair: Pair, isSeen: boolean): void {
  if (!isSeen) readingBack.add(keyOf(pair));
  else if (readingBack.delete(keyOf(pair))) markReadSoon(pair);
}

/** People whose messages were seen, until the server is told. */
const marking = new Set<number>();

/** Tells the server that everything was read, with one request for messages that arrive together. */
export function markReadSoon(pair: Pair): void {
  if (marking.has(pair.peerId)) return;
  marking.add(pair.peerId);
  setTimeout(() => void markRead(pair), 300);
}

/**
 * Does nothing unless the messages are loaded and visible. Servers may answer with an update of the conversation, after
 * which the same messages are loaded again: that is no reason to tell them twice.
 */
async function markRead(pair: Pair): Promise<void> {
  if (!marking.delete(pair.peerId)) return;
  const list = getMessages(historyWith(pair));
  if (!list || !isWhole(list) || !isReading(pair) || getNewestId(list) === told) return;
  told = getNewestId(list);
  if (!(await chatInboxService.markConversationRead(pair.peerId))) told = undefined;
}
