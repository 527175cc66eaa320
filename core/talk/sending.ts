import { notifyManager } from "@tanstack/react-query";
import { generateRequestID } from "core/api/http";
import { log } from "core/log";
import { changeComposer, getComposer, join, restore, type Talk, takeApart, type UnsentText } from "./drafts";

/** How the texts of a conversation get to the server. */
interface Outlet<Stored extends { ID: number }> extends Talk {
  post: (text: string) => Promise<Stored>;
  /** Shows the stored message, in whose place the text stood until now. */
  show: (message: Stored) => void;
  /** The text is back in the composer. */
  tellFailure: (error: unknown) => void;
}

/** Whoever writes before the first messages are there knows of none. Until one of theirs is stored, a text stands below all. */
const unknown = Number.MAX_SAFE_INTEGER;

/**
 * Shows a text at once and sends it when those before it have arrived. Tells whether it has. What doesn't arrive stays in
 * the conversation, marked as failed, and comes back into the composer together with all that was to follow it.
 */
export async function sendText<Stored extends { ID: number }>(
  outlet: Outlet<Stored>,
  text: string,
  newestId = unknown,
): Promise<boolean> {
  const { text: written, unsent } = getComposer(outlet);
  const { returned, rest } = takeApart({ text, unsent });
  const words = rest.trim();
  const fresh = words ? [{ id: `pending_${generateRequestID()}`, text: words }] : [];
  const createdAt = new Date().toISOString();
  const sent = [...returned, ...fresh].map(
    (item): UnsentText => ({ ...item, status: "sending", createdAt, after: newestId }),
  );
  const isWhole = written.trim() === text;
  // With its words a failed text has gone out, whatever was made of them.
  const left = unsent.filter((item) => !returned.includes(item) && !(isWhole && item.status === "failed"));
  changeComposer(outlet, { text: isWhole ? "" : written, unsent: [...left, ...sent] });
  const outcomes = sent.map(({ id }) => inTurn(outlet, () => deliver(outlet, id)));
  return (await Promise.all(outcomes)).every(Boolean);
}

const turns = new Map<string, Promise<unknown>>();

function inTurn({ userId, place }: Talk, work: () => Promise<boolean>): Promise<boolean> {
  const name = `${userId}:${place}`;
  const turn = (turns.get(name) ?? Promise.resolve()).then(work);
  turns.set(name, turn);
  return turn;
}

const find = (talk: Talk, id: string) => getComposer(talk).unsent.find((item) => item.id === id);

async function deliver<Stored extends { ID: number }>(outlet: Outlet<Stored>, id: string): Promise<boolean> {
  const item = find(outlet, id);
  if (item?.status !== "sending") return !item; // deleted meanwhile, or failed with the one before it
  let message: Stored;
  try {
    message = await outlet.post(item.text);
  } catch (error) {
    log.failure("A text could not be sent:", error);
    if (!find(outlet, id)) return true; // it came back live: only the answer was lost
    giveBack(outlet);
    outlet.tellFailure(error);
    return false;
  }
  notifyManager.batch(() => {
    settle(outlet, id, message.ID);
    outlet.show(message);
  });
  return true;
}

function giveBack(talk: Talk): void {
  const composer = getComposer(talk);
  const { returned, rest } = takeApart(composer);
  const sending = composer.unsent.filter(({ status }) => status === "sending");
  changeComposer(talk, {
    text: join([...returned, ...sending], rest),
    unsent: composer.unsent.map((item) => ({ ...item, status: "failed" })),
  });
}

/** The server has it: what stood for it goes, in the conversation and in the composer. */
function settle(talk: Talk, id: string, storedId: number): void {
  const composer = getComposer(talk);
  const { returned, rest } = takeApart(composer);
  const place = composer.unsent.findIndex((item) => item.id === id);
  if (place < 0) return;
  const isBack = returned.some((item) => item.id === id);
  const others = returned.filter((item) => item.id !== id);
  changeComposer(talk, {
    text: isBack ? join(others, rest) : composer.text,
    unsent: composer.unsent.flatMap((item, index) => {
      if (index === place) return [];
      if (index < place) return item;
      return { ...item, after: item.after === unknown ? storedId : Math.max(item.after, storedId) };
    }),
  });
}

/**
 * Call it with one's own texts whenever the server shows them: some were sent from here, and only the answer was lost.
 * `isNews`: they have just been written, and aren't older ones with the same words.
 */
export async function noteStored(
  talk: Talk,
  texts: { id: string; text: string }[],
  isNews = false,
): Promise<void> {
  if (texts.length === 0) return;
  if (getComposer(talk).unsent.length === 0) await restore(talk);
  for (const { id, text } of texts) {
    const isLater = ({ after }: UnsentText) => after < Number(id) || (isNews && after === unknown);
    const item = getComposer(talk).unsent.find((one) => one.text === text && isLater(one));
    if (item) settle(talk, item.id, Number(id));
  }
}

/** Takes a text out of the conversation. If it stands in the composer again, it stays there. */
export function removeUnsent(talk: Talk, id: string): void {
  const { text, unsent } = getComposer(talk);
  changeComposer(talk, { text, unsent: unsent.filter((item) => item.id !== id) });
}
