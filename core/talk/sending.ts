import { notifyManager } from "@tanstack/react-query";
import { ApiFailure } from "core/api/failure";
import { log } from "core/log";
import { inSession } from "core/session/tokens";
import { withTimeout } from "core/withTimeout";
import {
  changeComposer,
  getComposer,
  isFailedText,
  join,
  type Talk,
  takeApart,
  toFailed,
  type Unsent,
} from "./drafts";
import { catchUp, deleteStored, findNewestId, type History, noteArrived, readNewest } from "./history";
import { getFacts } from "./messageFacts";
import { changeUnsent, createUnsent, findUnsent, forgetUnsent } from "./unsent";

/** Connects a conversation with the server and the screen. */
interface Outlet<Stored extends { ID: number }> {
  history: History;
  post: (item: Unsent) => Promise<Stored>;
  /** Shows the stored message in place of the pending item. */
  show: (message: Stored) => void;
  /** Called when the item is back in the composer. */
  tellFailure: (error: unknown) => void;
}

/**
 * Shows a text at once, and sends it after those queued before it. Resolves with whether it arrived. If it fails, it
 * stays in the conversation, marked as failed, and returns to the composer with those queued behind it.
 */
export async function sendText<Stored extends { ID: number }>(
  outlet: Outlet<Stored>,
  text: string,
): Promise<boolean> {
  const { talk } = outlet.history;
  const { text: written, unsent } = getComposer(talk);
  const { returned, rest } = takeApart({ text, unsent });
  const words = rest.trim();
  const fresh = words ? [createUnsent("pending", { type: "text", text: words, content: words })] : [];
  const createdAt = new Date().toISOString();
  const newestId = findNewestId(outlet.history);
  const sent = [...returned, ...fresh].map(
    (item): Unsent => ({ ...item, status: "sending", createdAt, after: item.after ?? newestId }),
  );
  const isWhole = written.trim() === text;
  // If the composer is sent as a whole, edited failed messages are replaced by the new text.
  const left = unsent.filter((item) => !returned.includes(item) && !(isWhole && isFailedText(item)));
  changeComposer(talk, { text: isWhole ? "" : written, unsent: [...left, ...sent] });
  const outcomes = sent.map(({ id }) => inTurn(talk, () => deliver(outlet, id)));
  return (await Promise.all(outcomes)).every(Boolean);
}

const turns = new Map<string, Promise<unknown>>();

function inTurn({ userId, place }: Talk, work: () => Promise<boolean>): Promise<boolean> {
  const name = `${userId}:${place}`;
  const turn = (turns.get(name) ?? Promise.resolve()).then(work);
  turns.set(name, turn);
  return turn;
}

/**
 * Sends a failed item again, without waiting for others, as the order of media doesn't matter. Resolves with whether it
 * arrived.
 */
export async function sendWaiting<Stored extends { ID: number }>(
  outlet: Outlet<Stored>,
  id: string,
): Promise<boolean> {
  changeUnsent(outlet.history.talk, id, { status: "sending", createdAt: new Date().toISOString() });
  return deliver(outlet, id);
}

async function deliver<Stored extends { ID: number }>(outlet: Outlet<Stored>, id: string): Promise<boolean> {
  const { history } = outlet;
  const { talk } = history;
  const item = findUnsent(talk, id);
  if (item?.status !== "sending") return !item; // deleted meanwhile, or failed with the one before it
  let message: Stored;
  try {
    // An earlier attempt may have arrived; the newest messages show whether it did.
    if (item.isLost) await readNewest(history);
    // A first attempt waits two seconds at most for the earlier messages.
    else if (findNewestId(history) === undefined)
      await inSession(withTimeout(readNewest(history), 2000).catch(() => {}));
    if (!findUnsent(talk, id)) return true; // it had already arrived, or was deleted
    changeUnsent(talk, id, { after: findNewestId(history), isLost: false });
    message = await outlet.post(item);
  } catch (error) {
    return noteFailure(outlet, id, error);
  }
  const storedId = String(message.ID);
  getFacts(talk).answered.set(storedId, id);
  if (!findUnsent(talk, id)) {
    deleteStored(history, storedId).catch((error) => {
      log.failure("A message that was deleted while being sent is still on the server:", error);
      outlet.show(message);
    });
    return true;
  }
  notifyManager.batch(() => {
    forgetUnsent(talk, id);
    outlet.show(message);
  });
  return true;
}

/** Returns the item to the composer, unless the server has the message all the same. Resolves with whether it does. */
async function noteFailure<Stored extends { ID: number }>(
  { history, tellFailure }: Outlet<Stored>,
  id: string,
  error: unknown,
): Promise<boolean> {
  log.failure("A message could not be sent:", error);
  const { talk } = history;
  const isUndone = error instanceof ApiFailure && error.isUndone;
  // If only the newest messages couldn't be read, it is still marked as lost.
  if (!isUndone) changeUnsent(talk, id, { isLost: true });
  await noteArrived(history);
  const item = findUnsent(talk, id);
  if (!item) return true;
  if (item.type === "text") giveBack(talk);
  else changeUnsent(talk, id, toFailed(item));
  if (!isUndone) catchUp(history);
  tellFailure(error);
  return false;
}

/** Returns failed texts to the composer, with those queued behind them. */
function giveBack(talk: Talk): void {
  const composer = getComposer(talk);
  const { returned, rest } = takeApart(composer);
  const sending = composer.unsent.filter(({ type, status }) => type === "text" && status === "sending");
  changeComposer(talk, {
    text: join([...returned, ...sending], rest),
    unsent: composer.unsent.map((item) => (sending.includes(item) ? toFailed(item) : item)),
  });
}
