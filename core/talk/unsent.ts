import { generateRequestID } from "core/api/http";
import { unsentFiles } from "core/files/unsentFiles";
import { changeComposer, getComposer, join, type Talk, takeApart, type Unsent } from "./drafts";

/** A message that waits to be sent. */
export const createUnsent = (word: string, message: Omit<Unsent, "id" | "sender" | "status">): Unsent => ({
  ...message,
  id: `${word}_${generateRequestID()}`,
  sender: "user",
  status: "failed",
});

export const findUnsent = (talk: Talk, id: string): Unsent | undefined =>
  getComposer(talk).unsent.find((item) => item.id === id);

export function changeUnsent(talk: Talk, id: string, changes: Partial<Unsent>): void {
  const { text, unsent } = getComposer(talk);
  changeComposer(talk, {
    text,
    unsent: unsent.map((item) => (item.id === id ? { ...item, ...changes } : item)),
  });
}

/** What stood for a message goes, in the conversation and in the composer. */
export function forgetUnsent(talk: Talk, id: string): void {
  const composer = getComposer(talk);
  const { returned, rest } = takeApart(composer);
  const others = returned.filter((item) => item.id !== id);
  removeUnsent(talk, id, others.length < returned.length ? join(others, rest) : composer.text);
}

function removeUnsent(talk: Talk, id: string, text: string): void {
  const item = findUnsent(talk, id);
  changeComposer(talk, { text, unsent: getComposer(talk).unsent.filter((other) => other !== item) });
  if (item && item.type !== "text") void unsentFiles.forget(talk.userId ?? 0, id);
}

/** Deletes what may have arrived or not. A text that stands in the composer again stays there. */
export function takeBackUnsent(talk: Talk, id: string): void {
  if (findUnsent(talk, id)?.after === undefined) removeUnsent(talk, id, getComposer(talk).text);
  else changeUnsent(talk, id, { isTakenBack: true });
}
