import { renderHook } from "@testing-library/react-native";
import { apiClient } from "core/api/apiClient";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import { clearAuthTokens, inSession } from "core/session/tokens";
import { asyncStore } from "platform/asyncStore";
import type { DisplayMessage } from "./DisplayMessage";
import { changeDraft, getComposer, restore, type Talk, type Unsent, useDraft } from "./drafts";
import { addToHistory, deleteStored, type History, historyQuery, noteMessage } from "./history";
import type { MessageList } from "./messageList";
import { sendText } from "./sending";
import { forgetUnsent } from "./unsent";

jest.spyOn(log, "failure").mockReturnValue();

type Answer = { ID: number };
let place = 0;
let talk: Talk;
let history: History;
/** The messages on the server. */
let stored: DisplayMessage[];
let answers: { text: string; arrive: (message: Answer) => void; fail: (error: Error) => void }[];
const shown = jest.fn();
const tellFailure = jest.fn();
const remove = jest.spyOn(apiClient, "delete").mockResolvedValue({} as never);

/** Message ids are unique per server, so each test has its own range. */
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
  talk = { userId: 1, place: `room:${++place}` }; // drafts are kept until the app closes
  const loadPage = async () => ({ items: [...stored], hasMore: false, nextBeforeId: null });
  history = { talk, loadPage };
  await queryClient.fetchQuery(historyQuery(history));
});
afterEach(() => queryClient.clear());

/** Sends the text in the composer. */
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

test("texts are sent one at a time, in order", async () => {
  const sent = [write("One "), write("Two"), write("Three")];
  await settled();
  expect(answers.map(({ text }) => text)).toEqual(["One"]);
  expect(look()).toEqual(["", "One sending", "Two sending", "Three sending"]);
  forgetUnsent(talk, getComposer(talk).unsent[1]?.id ?? "");
  answers[0]?.arrive({ ID: numberOf(11) });
  await settled();
  expect(look()).toEqual(["", "Three sending"]);
  answers[1]?.arrive({ ID: numberOf(12) });
  expect(await Promise.all(sent)).toEqual([true, true, true]);
  expect(shown.mock.calls).toEqual([[11], [12]]);
});

test("after a failed text, those queued behind it fail, too, and are sent again after it", async () => {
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

test("text typed after failed messages becomes a message of its own", async () => {
  for (const [index, text] of ["To the metro", "In ten minutes", "Buy anything?"].entries()) {
    const sent = write(getComposer(talk).text + text);
    await settled();
    answers[index]?.fail(new Error("in a tunnel"));
    expect(await sent).toBe(false);
  }
  expect(look().slice(1)).toEqual(["To the metro failed", "In ten minutes failed", "Buy anything? failed"]);
});

test("editing a failed text and sending it replaces the failed message", async () => {
  const sent = write("One");
  await settled();
  answers[0]?.fail(new Error("lost"));
  await sent;
  void write("Number One");
  expect(look()).toEqual(["", "Number One sending"]);
});

test("a text with a lost response leaves the composer when the server returns it, and isn't sent again", async () => {
  const sent = write("Yes"); // the same as an earlier message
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

test("an equal text from another device isn't taken for a pending one", async () => {
  const sent = [write("One"), write("Ok")];
  await settled();
  addToHistory(history, message(11, "Ok"));
  answers[0]?.arrive({ ID: numberOf(12) });
  await settled();
  answers[1]?.arrive({ ID: numberOf(13) });
  expect(await Promise.all(sent)).toEqual([true, true]);
  expect(shown.mock.calls).toEqual([[12], [13]]);
});

test("a message deleted while being sent is deleted on the server by the id in its response", async () => {
  void write("Yes");
  await settled();
  forgetUnsent(talk, getComposer(talk).unsent[0]?.id ?? "");
  void write("Yes");
  addToHistory(history, message(11, "Yes"));
  answers[0]?.arrive({ ID: numberOf(11) });
  await settled();
  answers[1]?.arrive({ ID: numberOf(12) });
  await settled();
  expect(remove.mock.calls).toEqual([[`/messages/${numberOf(11)}`]]);
  expect(shown.mock.calls).toEqual([[12]]);
  expect(look()).toEqual([""]);
});

test("without a response, a deleted message is only removed from this device", async () => {
  void write("Yes");
  await settled();
  forgetUnsent(talk, getComposer(talk).unsent[0]?.id ?? "");
  answers[0]?.fail(new Error("lost"));
  await settled();
  addToHistory(history, message(11, "Yes"));
  await settled();
  expect(remove).not.toHaveBeenCalled();
  expect(tellFailure).not.toHaveBeenCalled();
  expect(look()).toEqual([""]);
});

test("a deleted message that can't be deleted on the server is shown", async () => {
  void write("Yes");
  await settled();
  forgetUnsent(talk, getComposer(talk).unsent[0]?.id ?? "");
  remove.mockRejectedValueOnce(new Error("lost"));
  answers[0]?.arrive({ ID: numberOf(11) });
  await settled();
  expect(shown.mock.calls).toEqual([[11]]);
});

test("a message that arrived live and was deleted doesn't return when its response is lost", async () => {
  talk = { userId: 1, place: "6" };
  history = { ...history, talk };
  await queryClient.fetchQuery(historyQuery(history));
  void write("Wrong person");
  await settled();
  addToHistory(history, message(11, "Wrong person"));
  const id = String(numberOf(11));
  remove.mockImplementationOnce(async () => noteMessage(1, id, "deleted") as never); // the WebSocket event arrives first
  await deleteStored(history, id);
  answers[0]?.fail(new Error("lost"));
  await settled();
  expect(look()).toEqual([""]);
});

test("a failed text removed from the composer is discarded when the conversation is reopened", async () => {
  const sent = [write("One"), write("Two")];
  await settled();
  answers[0]?.fail(new Error("lost"));
  await Promise.all(sent);
  changeDraft(talk, "Two!");
  expect(look()).toEqual(["Two!", "One failed", "Two failed"]);
  await renderHook(() => useDraft(talk));
  expect(look()).toEqual(["Two!"]);
});

test("a message that was being sent when the app closed returns to the composer, until the server returns it", async () => {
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

test("texts that were queued when a second tab opened leave its composer when they arrive", async () => {
  talk = { userId: 1, place: "4" };
  history = { ...history, talk };
  await queryClient.fetchQuery(historyQuery(history));
  for (const text of ["One", "Two"]) void write(text);
  await settled();
  await jest.isolateModulesAsync(async () => {
    const tab = { ...(await import("./drafts")), ...(await import("./history")) };
    await tab.restore(talk);
    expect(tab.getComposer(talk).text).toBe("One\nTwo\n");
    for (const [index, text] of ["One", "Two"].entries())
      tab.addToHistory(history, message(11 + index, text));
    await settled();
    expect(tab.getComposer(talk)).toEqual({ text: "", unsent: [] });
  });
});

test("of two equal texts that were queued when the app closed, the one that hasn't arrived stays", async () => {
  talk = { userId: 1, place: "7" };
  history = { ...history, talk };
  await queryClient.fetchQuery(historyQuery(history));
  for (const text of ["Yes", "Yes"]) void write(text);
  await settled();
  for (const _ of ["first start", "second start"])
    await jest.isolateModulesAsync(async () => {
      const app = { ...(await import("./drafts")), ...(await import("./history")) };
      await app.restore(talk);
      app.addToHistory(history, message(11, "Yes"));
      await settled();
      expect(app.getComposer(talk).text).toBe("Yes\n");
    });
});

test("a text that waits for the earlier messages isn't sent after a sign-out", async () => {
  queryClient.clear();
  history = { talk, loadPage: () => inSession(new Promise(() => {})) };
  const sent = write("Yes");
  await settled();
  await clearAuthTokens();
  expect(await sent).toBe(false);
  expect(answers).toEqual([]);
  expect(look()).toEqual(["Yes\n", "Yes failed"]);
});

test.each<[string, () => Promise<MessageList>]>([
  ["take long", () => new Promise(() => {})],
  ["can't be loaded", () => Promise.reject(new Error("HTTP 500"))],
])(
  "a text is sent although the earlier messages %s, and none of them is taken for it",
  async (_, loadPage) => {
    jest.useFakeTimers();
    queryClient.clear();
    const readable = history;
    history = { talk, loadPage };
    const sent = write("Yes");
    await jest.advanceTimersByTimeAsync(2000);
    jest.useRealTimers();
    answers[0]?.fail(new Error("lost"));
    expect(await sent).toBe(false);
    await queryClient.fetchQuery(historyQuery(readable));
    await settled();
    expect(look()).toEqual(["Yes\n", "Yes failed"]);
  },
);
