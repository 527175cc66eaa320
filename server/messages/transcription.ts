/*
 * Quotes a price for transcribing a voice message and carries the transcription out. Both routes
 * look up the message, measure its recording and have the same function work out the bill, but
 * only the second one spends money and stores anything. The free minutes used are kept in a table
 * of their own and summed over the last seven days. The transcript is saved in the message itself,
 * so it serves both people and is paid for once.
 */
import type { User } from "core/session/user";
import type { ChatMessage } from "core/talk/ChatMessage";
import type { FastifyInstance } from "fastify";
import type { TranscriptionBilling, TranscriptionQuote, TranscriptionResult } from "features/chat";
import type { Core } from "../core/core";
import type { Input } from "../core/input";
import { Refusal } from "../core/refusal";
import { type Language, say } from "../core/texts";
import type { Messages } from "./store";

/**
 * Per user, counted over the seven days before each request and not by calendar week.
 */
const freeMinutesAWeek = 10;
const pricePerMinute = 2;
/**
 * In milliseconds, like the clock's times it is subtracted from.
 */
const week = 7 * 24 * 3_600_000;

/** Transcription of voice messages. Some minutes per week are free. */
export function transcription(api: FastifyInstance, core: Core, messages: Messages) {
  const { clock, db, live, uploads, wallet } = core;
  // One row for each transcription made, also when no free minute was left for it; the row then
  // holds 0. The index matches the sum in `charge`, which asks for one user's rows since a certain
  // time.
  db.exec(`
    CREATE TABLE IF NOT EXISTS transcriptions (
      user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
      freeMinutes INTEGER NOT NULL,
      at INTEGER NOT NULL
    );
    CREATE INDEX IF NOT EXISTS transcriptions_of_user ON transcriptions (user, at);
  `);

  // Changes nothing and reserves nothing. The bill is worked out again when the transcription is
  // ordered, so it can differ if free minutes were used or came back in between.
  api.get("/messages/:id/transcribe/quote", async ({ user, input }): Promise<TranscriptionQuote> => {
    const message = findVoice(user, input);
    return { messageId: message.ID, billing: charge(user, message, await uploads.measure(message.content)) };
  });

  api.post("/messages/:id/transcribe", async ({ user, input, language }) => {
    // The first search refuses strangers and other types before the file is measured. Measuring
    // has to wait, and during that time the message can change or disappear, so just the path is
    // taken from this result.
    const seconds = await uploads.measure(findVoice(user, input).content);
    // Reads the message again: the other user may have had it transcribed meanwhile.
    return writeDown(user, findVoice(user, input), seconds, language);
  });

  // Deliberately has no `await`: between the second reading of the message, the bill and the
  // transaction no other request of this process gets a turn. With a pause in here, two orders for
  // the same message could both find no transcript and both be charged.
  function writeDown(
    user: User,
    message: ChatMessage,
    seconds: number,
    language: Language,
  ): TranscriptionResult {
    const { ID, senderId, recipientId = 0, mapData } = message;
    const billing = charge(user, message, seconds);
    // Somebody has already had it transcribed: the stored text is returned, nothing is spent and
    // no row is added. The bill is zero in this case, as `charge` sees the transcript too.
    if (mapData?.transcript) return { transcript: mapData.transcript, billing };
    const text = say(
      language,
      "This is a sample: a real transcription service would write down here what is said in the recording.",
    );
    // Payment, used minutes and transcript belong together. If spending throws, neither the row
    // nor the transcript is written. `spend` is also called when the amount is 0.
    db.transact(() => {
      const { chargedQmx, freeMinutesUsed } = billing;
      const deed = `transcription:${ID}`;
      wallet.spend(user.ID, { deed, description: "Audio transcription", amount: chargedQmx });
      db.insert("transcriptions", { user: user.ID, freeMinutes: freeMinutesUsed, at: clock.now() });
      messages.setTranscript(message, text);
    });
    // Both people see the new transcript at once. The bill isn't in the frame: it goes to the one
    // who ordered, in the answer.
    const frame = { type: "message_transcription_updated", messageId: ID, transcript: { text } };
    for (const person of [senderId, recipientId]) live.send(person, frame);
    return { transcript: { text }, billing };
  }

  function findVoice(user: User, input: Input): ChatMessage {
    const message = messages.find(input.id("id"));
    // Strangers get the same answer as for a missing message. The type is checked afterwards, so
    // they don't learn what kind of message it is either.
    if (!message || ![message.senderId, message.recipientId].includes(user.ID))
      throw new Refusal(404, "This message is no longer available");
    if (message.type !== "audio") throw new Refusal(400, "Only voice messages can be transcribed");
    return message;
  }

  /** Free if a transcript already exists. */
  function charge(user: User, { mapData }: ChatMessage, seconds: number): TranscriptionBilling {
    // The window moves with the clock, so free minutes return one transcription at a time, seven
    // days after each. Over no rows `sum` gives null, which `coalesce` turns into 0.
    const { used } = db.get<{ used: number }>(
      "SELECT coalesce(sum(freeMinutes), 0) AS used FROM transcriptions WHERE user = ? AND at > ?",
      user.ID,
      clock.now() - week,
    ) ?? { used: 0 };
    // Every minute begun counts in full, and there is at least one: 61 seconds are 2 minutes, 0
    // seconds are 1.
    const audioMinutes = Math.max(1, Math.ceil(seconds / 60));
    const dueMinutes = mapData?.transcript ? 0 : audioMinutes;
    // Free minutes go first, the rest is paid. With 8 used and a recording of 200 seconds, 4
    // minutes are due: 2 are free, 2 are paid, the charge is 4 and none remain. As each row holds
    // no more than was left at the time, the difference doesn't fall below zero unless the weekly
    // number is lowered.
    const freeMinutesUsed = Math.min(dueMinutes, freeMinutesAWeek - used);
    const paidMinutes = dueMinutes - freeMinutesUsed;
    // `audioMinutes` tells the length even when nothing is due. The remaining quota is what is
    // left after this transcription, in a mere quote as well.
    return {
      audioMinutes,
      freeMinutesUsed,
      paidMinutes,
      chargedQmx: paidMinutes * pricePerMinute,
      pricePerMinuteQmx: pricePerMinute,
      tariffType: paidMinutes > 0 ? "paid" : "free",
      weeklyQuotaTotal: freeMinutesAWeek,
      weeklyQuotaRemaining: freeMinutesAWeek - used - freeMinutesUsed,
    };
  }
}
