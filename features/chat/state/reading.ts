import { refreshHistory } from "core/talk/history";
import { watchAppState } from "platform/appState";
import { chatInboxService } from "../inbox/chatInboxService";
import { historyWith, type Pair } from "./directMessages";

/** The conversation that the person has before them. */
let open: Pair | undefined;
/** Where they read further up, and whether something has arrived meanwhile. */
let readingBack: (Pair & { hasNews: boolean }) | undefined;

const isSame = (pair: Pair, other?: Pair): boolean =>
  pair.userId === other?.userId && pair.peerId === other.peerId;

/** Whether the newest messages of a conversation are before the person's eyes. */
export const isReading = (pair: Pair): boolean => isSame(pair, open) && !isSame(pair, readingBack);

/** The newest messages have come into sight, or have left it. */
export function noteEndSeen(pair: Pair, isSeen: boolean): void {
  const hadNews = isSame(pair, readingBack) && readingBack?.hasNews;
  readingBack = isSeen ? undefined : { ...pair, hasNews: false };
  if (hadNews) markReadSoon(pair);
}

/** What arrives is read when it was on the screen. */
export function noteArrival(pair: Pair): void {
  if (isReading(pair)) markReadSoon(pair);
  else if (readingBack && isSame(pair, readingBack)) readingBack.hasNews = true;
}

/**
 * Keeps a conversation up to date and read while it is looked at: also after the app was left, and after the line to the
 * server broke. Gives back how to end that.
 */
export function startReading(pair: Pair, watchLine: (onOpen: () => void) => () => void): () => void {
  const catchUp = async () => {
    open = pair;
    const isShown = await refreshHistory(historyWith(pair));
    // Only what has been shown is read.
    if (isShown && isReading(pair)) await chatInboxService.markConversationRead(pair.peerId);
    else if (isShown) noteArrival(pair);
  };
  const lookAway = () => {
    if (isSame(pair, open)) open = undefined;
  };
  void catchUp();
  const stopWatchingLine = watchLine(() => {
    if (isSame(pair, open)) void catchUp();
  });
  const stopWatchingApp = watchAppState((state) => (state === "active" ? void catchUp() : lookAway()));
  return () => {
    lookAway();
    stopWatchingLine();
    stopWatchingApp();
  };
}

const marking = new Set<number>();

/** Tells the server of messages that arrived under the person's eyes: once for those that come together. */
function markReadSoon(pair: Pair): void {
  const { peerId } = pair;
  if (marking.has(peerId)) return;
  marking.add(peerId);
  setTimeout(() => {
    marking.delete(peerId);
    if (isReading(pair)) void chatInboxService.markConversationRead(peerId);
  }, 300);
}
