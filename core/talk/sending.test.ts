import { renderHook } from "@testing-library/react-native";
import { log } from "core/log";
import { asyncStore } from "platform/asyncStore";
import { changeDraft, getComposer, restore, type Talk, useDraft } from "./drafts";
import { noteStored, removeUnsent, sendText } from "./sending";

jest.spyOn(log, "failure").mockReturnValue();

type Answer = { ID: number };
let place = 0;
let talk: Talk;
let answers: { text: string; arrive: (message: Answer) => void; fail: (error: Error) => void }[];
const shown = jest.fn();
const tellFailure = jest.fn();

beforeEach(() => {
  jest.clearAllMocks();
  answers = [];
  talk = { userId: 1, place: `room:${++place}` }; // drafts last as long as the app
});

/** Sends what stands in the composer. */
const send = (newestId = 10) => {
  const post = (text: string) => new Promise<Answer>((arrive, fail) => answers.push({ text, arrive, fail }));
  return sendText({ ...talk, post, show: shown, tellFailure }, getComposer(talk).text.trim(), newestId);
};
const write = (text: string) => {
  changeDraft(talk, text);
  return send();
};
const settled = () => new Promise((resolve) => setTimeout(resolve));
const look = () => {
  const { text, unsent } = getComposer(talk);
  return [text, ...unsent.map((item) => `${item.text} ${item.status}`)];
};

test("texts go out one after the other, in their order", async () => {
  const sent = [write("One "), write("Two"), write("Three")];
  await settled();
  expect(answers.map(({ text }) => text)).toEqual(["One"]);
  expect(look()).toEqual(["", "One sending", "Two sending", "Three sending"]);
  removeUnsent(talk, getComposer(talk).unsent[1]?.id ?? "");
  answers[0]?.arrive({ ID: 11 });
  await settled();
  expect(look()).toEqual(["", "Three sending"]);
  expect(getComposer(talk).unsent[0]?.after).toBe(11); // below the one that went before it
  answers[1]?.arrive({ ID: 12 });
  expect(await Promise.all(sent)).toEqual([true, true, true]);
  expect(shown.mock.calls).toEqual([[{ ID: 11 }], [{ ID: 12 }]]);
});

test("what follows a text that failed waits with it, and both go out again", async () => {
  const sent = [write("One"), write("Two\nlines")];
  await settled();
  changeDraft(talk, "Three");
  answers[0]?.fail(new Error("lost"));
  expect(await Promise.all(sent)).toEqual([false, false]);
  expect(tellFailure).toHaveBeenCalledTimes(1);
  expect(look()).toEqual(["One\nTwo\nlines\nThree", "One failed", "Two\nlines failed"]);

  void send();
  expect(look()).toEqual(["", "One sending", "Two\nlines sending", "Three sending"]);
  for (const [index, ID] of [11, 12, 13].entries()) {
    await settled();
    answers[index + 1]?.arrive({ ID });
  }
  await settled();
  expect(answers.map(({ text }) => text)).toEqual(["One", "One", "Two\nlines", "Three"]);
  expect(look()).toEqual([""]);
});

test("what is typed after texts that came back is a message of its own", async () => {
  for (const [index, text] of ["To the metro", "In ten minutes", "Buy anything?"].entries()) {
    const sent = write(getComposer(talk).text + text);
    await settled();
    answers[index]?.fail(new Error("in a tunnel"));
    expect(await sent).toBe(false);
  }
  expect(look().slice(1)).toEqual(["To the metro failed", "In ten minutes failed", "Buy anything? failed"]);
});

test("with its words a failed text has gone out, whatever was made of them", async () => {
  const sent = write("One");
  await settled();
  answers[0]?.fail(new Error("lost"));
  await sent;
  void write("Number One");
  expect(look()).toEqual(["", "Number One sending"]);
});

test("a text whose answer was lost goes from the conversation and the composer when it is seen", async () => {
  const sent = write("One");
  await settled();
  answers[0]?.fail(new Error("lost"));
  await sent;
  changeDraft(talk, "One\nTwo");
  // The same words from before, and somebody else's number, are no proof.
  await noteStored(talk, [{ id: "9", text: "One" }]);
  expect(look()).toEqual(["One\nTwo", "One failed"]);
  await noteStored(talk, [{ id: "11", text: "One" }]);
  expect(look()).toEqual(["Two"]);
});

test("a text written before any message was known is taken for the one that arrives, and for no old one", async () => {
  changeDraft(talk, "Yes");
  const sent = send(Number.MAX_SAFE_INTEGER);
  await settled();
  answers[0]?.fail(new Error("timeout"));
  await sent;
  await noteStored(talk, [{ id: "9", text: "Yes" }]);
  expect(look()).toEqual(["Yes\n", "Yes failed"]);
  await noteStored(talk, [{ id: "11", text: "Yes" }], true);
  expect(look()).toEqual([""]);
});

test("the second of two equal texts goes out, too, when no message was known yet", async () => {
  changeDraft(talk, "Yes");
  const sent = [send(Number.MAX_SAFE_INTEGER)];
  changeDraft(talk, "Yes");
  sent.push(send(Number.MAX_SAFE_INTEGER));
  await settled();
  answers[0]?.arrive({ ID: 11 });
  await settled();
  await noteStored(talk, [{ id: "11", text: "Yes" }], true);
  expect(look()).toEqual(["", "Yes sending"]);
  answers[1]?.arrive({ ID: 12 });
  expect(await Promise.all(sent)).toEqual([true, true]);
  expect(answers).toHaveLength(2);
});

test("a failed text that was taken out of the composer is gone when the conversation is opened again", async () => {
  const sent = [write("One"), write("Two")];
  await settled();
  answers[0]?.fail(new Error("lost"));
  await Promise.all(sent);
  changeDraft(talk, "Two!");
  expect(look()).toEqual(["Two!", "One failed", "Two failed"]);
  await renderHook(() => useDraft(talk));
  expect(look()).toEqual(["Two!"]);
});

test("the same words twice are two messages, and one that comes live before its answer counts once", async () => {
  const sent = [write("Yes"), write("Yes")];
  await settled();
  await noteStored(talk, [{ id: "11", text: "Yes" }]);
  await noteStored(talk, [{ id: "11", text: "Yes" }]);
  expect(look()).toEqual(["", "Yes sending"]);
  answers[0]?.fail(new Error("lost"));
  await settled();
  answers[1]?.arrive({ ID: 12 });
  expect(await Promise.all(sent)).toEqual([true, true]);
  expect(tellFailure).not.toHaveBeenCalled();
});

test("what was on its way when the app was closed comes back, until the server shows it", async () => {
  const name = `1:${talk.place}`;
  const item = { id: "pending_1", text: "One", createdAt: "2027-01-05T10:00:00.000Z", after: 10 };
  await asyncStore.setItem(`chat_draft_v1:${name}`, "Two");
  await asyncStore.setItem(`chat_unsent_v1:${name}`, JSON.stringify([{ ...item, status: "sending" }]));
  await restore(talk);
  expect(look()).toEqual(["One\nTwo", "One failed"]);
  await noteStored(talk, [{ id: "11", text: "One" }]);
  expect(look()).toEqual(["Two"]);
  await settled();
  expect(await asyncStore.getItem(`chat_draft_v1:${name}`)).toBe("Two");
  expect(await asyncStore.getItem(`chat_unsent_v1:${name}`)).toBeNull();
});
