/*
 * Replays scripted talks into the message store and can bulk-fill a single conversation.
 * addPastTalks walks a sorted copy of the scripts and passes each one to retell, which opens the
 * conversation and turns its spoken lines into dated messages. fillConversation borrows the plain
 * text lines of the same scripts and writes everything in one transaction.
 */
import type { Core } from "../core/core";
import type { DemoPeople } from "../seeds/community";
import { Conversations } from "./conversations";
import { pastTalks, type Talk } from "./pastTalks";
import { Messages } from "./store";

/** Minutes between two messages. */
const pause = 4;

export function addPastTalks(messages: Messages, conversations: Conversations, people: DemoPeople) {
  // Sorted by the last message, so that ids follow the dates.
  const talks = [...pastTalks].sort((one, other) => other.minutesAgo - one.minutesAgo);
  for (const talk of talks) retell(talk, messages, conversations, people);
}

function retell(talk: Talk, messages: Messages, conversations: Conversations, { id, ago }: DemoPeople) {
  const { people, lines, minutesAgo, unread = 0 } = talk;
  const [one, other] = people;
  conversations.open(id(one), id(other));
  // The whole talk in minutes, from which the loop takes each entry before using the rest. For a
  // line, a gap of 30 and a line it is 38: the first message lies 34 minutes before the last,
  // which falls exactly on minutesAgo.
  let minutesLeft = lines.reduce<number>((sum, line) => sum + (typeof line === "number" ? line : pause), 0);
  lines.forEach((spoken, index) => {
    minutesLeft -= typeof spoken === "number" ? spoken : pause;
    if (typeof spoken === "number") return;
    const [speaker, line] = spoken;
    const at = ago(minutesAgo + minutesLeft);
    const content = typeof line === "string" ? { content: line } : line;
    const pair = { senderId: id(speaker), recipientId: id(speaker === one ? other : one) };
    messages.add({ type: "text", ...content, ...pair }, at);
    // Gaps count as entries too: with five entries and unread = 2, only indexes 0 to 2 are marked,
    // one minute after sending.
    if (index < lines.length - unread) messages.markRead(pair.recipientId, pair.senderId, at + 60_000);
  });
}

/** Fills a conversation with any number of messages, ten minutes apart. */
export function fillConversation(core: Core, [one, other]: [number, number], count: number) {
  const messages = new Messages(core);
  const lines = pastTalks
    .flatMap((talk) => talk.lines)
    .flatMap((spoken) => (typeof spoken !== "number" && typeof spoken[1] === "string" ? spoken[1] : []));
  const now = core.clock.now();
  core.db.transact(() => {
    new Conversations(core, messages).open(one, other);
    for (let index = 0; index < count; index++) {
      const [senderId, recipientId] = index % 3 === 0 ? [one, other] : [other, one];
      const content = `${index + 1}: ${lines[index % lines.length]}`;
      // With count = 3 the messages lie 30, 20 and 10 minutes back, so none carries the current
      // time.
      messages.add({ type: "text", content, senderId, recipientId }, now - (count - index) * 600_000);
    }
    messages.markRead(one, other);
    messages.markRead(other, one);
  });
}
