import { getMessages } from "core/talk/history";
import { isWhole } from "core/talk/messageList";
import { isAppActive } from "platform/appState";
import { chatInboxService } from "../inbox/chatInboxService";
import { historyWith, type Pair } from "./directMessages";

/** The conversation whose screen has focus. */
let open: Pair | undefined;
/** The conversation in which the user has scrolled up. */
let readingBack: Pair | undefined;

const isSame = (pair: Pair, other?: Pair): boolean =>
  pair.userId === other?.userId && pair.peerId === other.peerId;

/** Whether the newest messages of a conversation are visible. */
export const isReading = (pair: Pair): boolean =>
  isSame(pair, open) && !isSame(pair, readingBack) && isAppActive();

/** Returns a function that ends it. */
export function startReading(pair: Pair): () => void {
  open = pair;
  return () => {
    markRead(pair); // even if it was open only briefly
    if (isSame(pair, open)) open = undefined;
  };
}

/** Called when the newest messages scroll into view or out of it. */
export function noteEndSeen(pair: Pair, isSeen: boolean): void {
  const wasAway = isSame(pair, readingBack);
  readingBack = isSeen ? undefined : pair;
  if (isSeen && wasAway) markReadSoon(pair);
}

/** People whose messages were seen, until the server is told. */
const marking = new Set<number>();

/** Tells the server that everything was read, with one request for messages that arrive together. */
export function markReadSoon(pair: Pair): void {
  if (marking.has(pair.peerId)) return;
  marking.add(pair.peerId);
  setTimeout(() => markRead(pair), 300);
}

/** Does nothing unless the messages are loaded and visible. */
function markRead(pair: Pair): void {
  if (!marking.delete(pair.peerId)) return;
  const list = getMessages(historyWith(pair));
  if (list && isWhole(list) && isReading(pair)) void chatInboxService.markConversationRead(pair.peerId);
}
