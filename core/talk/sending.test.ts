import { renderHook } from "@testing-library/react-native";
import { apiClient } from "core/api/apiClient";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import { asyncStore } from "platform/asyncStore";
import type { DisplayMessage } from "./DisplayMessage";
import { changeDraft, getComposer, restore, type Talk, type Unsent, useDraft } from "./drafts";
import { addToHistory, deleteStored, type History, historyQuery, noteMessage } from "./history";
import { sendText } from "./sending";
import { takeBackUnsent } from "./unsent";

jest.spyOn(log, "failure").mockReturnValue();

type Answer = { ID: number };
let place = 0;
let talk: Talk;
let history: History;
/** What the server has. */
let stored: DisplayMessage[];
let answers: { text: string; arrive: (message: Answer) => void; fail: (error: Error) => void }[];
const shown = jest.fn();
const tellFailure = jest.fn();
const remove = jest.spyOn(apiClient, "delete").mockResolvedValue({} as never);

/** No two messages of a server have one number. */
const numberOf = (id: number) => place * 100 + id;
const message = (id: number, text: string): DisplayMessage => ({
  id: String(numberOf(id)),
  text,
  sender: "user",
  type: "text",
});

beforeEach(async () => {
  jest.clearAllMocks();
  queryClient.clear();
  answers = [];
  stored = [message(10, "Yes")];
  talk = { userId: 1, place: `room:${++place}` }; // drafts last as long as the app
  const loadPage = async () => ({ items: [...stored], hasMore: false, nextBeforeId: null });
  history = { talk, loadPage };
  await queryClient.fetchQuery(historyQuery(history));
});
afterEach(() => queryClient.clear());

/** Sends what stands in the composer. */
const send = () => {
  const post = ({ text }: Unsent) =>
    new Promise<Answer>((arrive, fail) => answers.push({ text, arrive, fail }));
  const show = ({ ID }: Answer) => shown(ID - numberOf(0));
  return sendText({ history, post, show, tellFailure }, getComposer(talk).text.trim());
};
const write = (text: string) => {
  changeDraft(talk, text);
  return send();
};
const settled = () => new Promise((resolve) => setTimeout(resolve, 5));
const look = () => {
  const { text, unsent } = getComposer(talk);
  return [text, ...unsent.map((item) => `${item.text} ${item.status}`)];
};

test("texts go out one after the other, in their order", async () => {
  const sent = [write("One "), write("Two"), write("Three")];
  await settled();
  expect(answers.map(({ text }) => text)).toEqual(["One"]);
  expect(look()).toEqual(["", "One sending", "Two sending", "Three sending"]);
  takeBackUnsent(talk, getComposer(talk).unsent[1]?.id ?? "");
  answers[0]?.arrive({ ID: numberOf(11) });
  await settled();
  expect(look()).toEqual(["", "Three sending"]);
  answers[1]?.arrive({ ID: numberOf(12) });
  expect(await Promise.all(sent)).toEqual([true, true, true]);
  expect(shown.mock.calls).toEqual([[11], [12]]);
});

test("what follows a text that failed waits with it, and goes out again after it", async () => {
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
    answers[index + 1]?.arrive({ ID: numberOf(ID) });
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

test("a text whose answer was lost goes from the composer when the server shows it, and never out again", async () => {
  const sent = write("Yes"); // as an earlier one
  await settled();
  answers[0]?.fail(new Error("lost"));
  await sent;
  await settled();
  expect(look()).toEqual(["Yes\n", "Yes failed"]);
  changeDraft(talk, "Yes\nTwo");
  stored.push(message(11, "Yes"));
  void send();
  await settled();
  expect(answers.map(({ text }) => text)).toEqual(["Yes", "Two"]);
  expect(look()).toEqual(["", "Two sending"]);
});

test("the same words from another device aren't taken for a text that is on its way", async () => {
  const sent = [write("One"), write("Ok")];
  await settled();
  addToHistory(history, message(11, "Ok"));
  answers[0]?.arrive({ ID: numberOf(12) });
  await settled();
  answers[1]?.arrive({ ID: numberOf(13) });
  expect(await Promise.all(sent)).toEqual([true, true]);
  expect(shown.mock.calls).toEqual([[12], [13]]);
});

test.each([
  ["its answer comes", () => answers[0]?.arrive({ ID: numberOf(11) }), 1],
  ["the server shows it", () => answers[0]?.fail(new Error("lost")), 1],
  [
    "nothing has arrived",
    () => {
      stored.pop();
      answers[0]?.fail(new Error("lost"));
    },
    0,
  ],
])("what was deleted on its way is deleted on the server when %s", async (_, end, times) => {
  void write("Wrong person");
  await settled();
  stored.push(message(11, "Wrong person"));
  takeBackUnsent(talk, getComposer(talk).unsent[0]?.id ?? "");
  end();
  await settled();
  expect(remove.mock.calls).toEqual(Array(times).fill([`/messages/${numberOf(11)}`]));
  expect([shown, tellFailure].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);
  expect(look()).toEqual([""]);
});

test("a message that came live and was deleted before its answer doesn't come back when that is lost", async () => {
  talk = { userId: 1, place: "6" };
  history = { ...history, talk };
  await queryClient.fetchQuery(historyQuery(history));
  void write("Wrong person");
  await settled();
  addToHistory(history, message(11, "Wrong person"));
  const id = String(numberOf(11));
  remove.mockImplementationOnce(async () => noteMessage(1, id, "deleted") as never); // the live news is faster
  await deleteStored(history, id);
  answers[0]?.fail(new Error("lost"));
  await settled();
  expect(look()).toEqual([""]);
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

test("what was on its way when the app was closed comes back, until the server shows it", async () => {
  talk = { userId: 1, place: "5" };
  const name = "1:5";
  const item = { ...message(10, "One"), id: "pending_1", after: numberOf(10) };
  await asyncStore.setItem(`chat_draft_v1:${name}`, "Two");
  await asyncStore.setItem(`chat_unsent_v1:${name}`, JSON.stringify([{ ...item, status: "sending" }]));
  await restore(talk);
  addToHistory({ ...history, talk }, message(9, "One"));
  await settled();
  expect(look()).toEqual(["One\nTwo", "One failed"]);
  addToHistory({ ...history, talk }, message(11, "One"));
  await settled();
  expect(look()).toEqual(["Two"]);
  expect(await asyncStore.getItem(`chat_draft_v1:${name}`)).toBe("Two");
  expect(await asyncStore.getItem(`chat_unsent_v1:${name}`)).toBeNull();
});
