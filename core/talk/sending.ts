import { notifyManager } from "@tanstack/react-query";
import { ApiFailure } from "core/api/failure";
import { log } from "core/log";
import { changeComposer, getComposer, isFailedText, join, type Talk, takeApart, type Unsent } from "./drafts";
import { catchUp, getMessages, type History, noteArrived, readNewest } from "./history";
import { getFacts } from "./messageFacts";
import { getNewestId } from "./messageList";
import { changeUnsent, createUnsent, findUnsent, forgetUnsent } from "./unsent";

/** How the messages of a conversation get to the server. */
interface Outlet<Stored extends { ID: number }> {
  history: History;
  post: (item: Unsent) => Promise<Stored>;
  /** Shows the stored message, in whose place the item stood until now. */
  show: (message: Stored) => void;
  /** The item is back in the composer. */
  tellFailure: (error: unknown) => void;
}

/**
 * Shows a text at once and sends it when those before it have arrived. Tells whether it has. What doesn't arrive stays in
 * the conversation, marked as failed, and comes back into the composer together with all that was to follow it.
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
  const sent = [...returned, ...fresh].map((item): Unsent => ({ ...item, status: "sending", createdAt }));
  const isWhole = written.trim() === text;
  // With its words a failed text has gone out, whatever was made of them.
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

/** Sends what waits in the composer, at once: media needn't keep their order. Tells whether it has arrived. */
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
    // What went out before may have arrived, and only the newest messages tell.
    const known = item.after === undefined ? getMessages(history) : undefined;
    const after = getNewestId(known ?? (await readNewest(history)));
    const wanted = findUnsent(talk, id);
    if (!wanted || wanted.isTakenBack) return true; // it was there already, or was deleted
    changeUnsent(talk, id, { after, lostAt: undefined });
    message = await outlet.post(item);
  } catch (error) {
    return noteFailure(outlet, id, error);
  }
  if (findUnsent(talk, id)?.isTakenBack) {
    changeUnsent(talk, id, { lostAt: Date.now() });
    catchUp(history); // there it is found and deleted
    return true;
  }
  notifyManager.batch(() => {
    getFacts(talk).answered.add(String(message.ID));
    forgetUnsent(talk, id);
    outlet.show(message);
  });
  return true;
}

/** Puts the item back into the composer, unless it has arrived all the same. Tells whether it has. */
async function noteFailure<Stored extends { ID: number }>(
  { history, tellFailure }: Outlet<Stored>,
  id: string,
  error: unknown,
): Promise<boolean> {
  log.failure("A message could not be sent:", error);
  const { talk } = history;
  // A refusal to tell the newest messages says nothing of one that was lost before.
  const isOut = findUnsent(talk, id)?.lostAt === undefined;
  const isRefused = isOut && error instanceof ApiFailure && !error.isInDoubt;
  changeUnsent(talk, id, { lostAt: Date.now(), ...(isRefused && { after: undefined }) });
  await noteArrived(history);
  const item = findUnsent(talk, id);
  if (!item) return true;
  if (item.type === "text") giveBack(talk);
  else changeUnsent(talk, id, { status: "failed" });
  if (!isRefused) catchUp(history);
  if (!item.isTakenBack) tellFailure(error);
  return false;
}

/** With a text comes back what was to follow it. */
function giveBack(talk: Talk): void {
  const composer = getComposer(talk);
  const { returned, rest } = takeApart(composer);
  const isText = ({ type }: Unsent) => type === "text";
  const sending = composer.unsent.filter(
    (item) => isText(item) && item.status === "sending" && !item.isTakenBack,
  );
  changeComposer(talk, {
    text: join([...returned, ...sending], rest),
    unsent: composer.unsent.map((item) => (isText(item) ? { ...item, status: "failed" } : item)),
  });
}
