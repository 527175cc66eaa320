import { watchAppState } from "platform/appState";
import { chatInboxService } from "../inbox/chatInboxService";
import { historyWith, type Pair } from "./directMessages";
import { refreshHistory } from "./history";

/** The conversation at which the person is looking now. What arrives there counts as read. */
let open: Pair | undefined;

export const isReading = ({ userId, peerId }: Pair): boolean =>
  open?.userId === userId && open.peerId === peerId;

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
  };
  const lookAway = () => {
    if (isReading(pair)) open = undefined;
  };
  void catchUp();
  const stopWatchingLine = watchLine(() => {
    if (isReading(pair)) void catchUp();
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
export function markReadSoon(pair: Pair): void {
  const { peerId } = pair;
  if (marking.has(peerId)) return;
  marking.add(peerId);
  setTimeout(() => {
    marking.delete(peerId);
    if (isReading(pair)) void chatInboxService.markConversationRead(peerId);
  }, 300);
}
