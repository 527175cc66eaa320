import { generateRequestID } from "core/api/http";
import { unsentFiles } from "core/files/unsentFiles";
import { changeComposer, getComposer, join, type Talk, takeApart, type Unsent } from "./drafts";
import { getFacts } from "./messageFacts";

/** Creates a local item for a message that isn't sent yet. */
export const createUnsent = (word: string, message: Omit<Unsent, "id" | "sender" | "status">): Unsent => ({
  ...message,
  id: `${word}_${generateRequestID()}`,
  sender: "user",
  status: "failed",
});

export const findUnsent = (talk: Talk, id: string): Unsent | undefined =>
  getComposer(talk).unsent.find((item) => item.id === id);

/** The server's id of a message that was sent from here, if its response has arrived. */
export const findStoredId = (talk: Talk, id: string): string | undefined =>
  [...getFacts(talk).answered].find(([, itemId]) => itemId === id)?.[0];

export function changeUnsent(talk: Talk, id: string, changes: Partial<Unsent>): void {
  const { text, unsent } = getComposer(talk);
  changeComposer(talk, {
    text,
    unsent: unsent.map((item) => (item.id === id ? { ...item, ...changes } : item)),
  });
}

/** Removes an unconfirmed message, and its text from the composer. */
export function forgetUnsent(talk: Talk, id: string): void {
  const item = findUnsent(talk, id);
  if (!item) return;
  const composer = getComposer(talk);
  const { returned, rest } = takeApart(composer);
  changeComposer(talk, {
    text: returned.includes(item)
      ? join(
          returned.filter((other) => other !== item),
          rest,
        )
      : composer.text,
    unsent: composer.unsent.filter((other) => other !== item),
  });
  if (item.type !== "text") void unsentFiles.forget(talk.userId ?? 0, id);
}
