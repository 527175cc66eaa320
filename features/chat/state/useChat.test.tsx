/*
 * Runs the chat screen's hooks against an in-memory server and a hand-driven socket, and checks
 * what the screen would show: texts with their status, the draft, waiting media and announcements.
 * A test fills `stored`, moves to a person with `open`, acts through `result.current` or
 * `receive`, and then reads `texts()` or the spies. Services are replaced at their methods, so the
 * cache and the state code between them and the screen do run. One hook is rendered for each test
 * and rerendered to change person, focus or account, so state that leaks from one conversation to
 * another shows up.
 */
import { notifyManager, QueryClientProvider } from "@tanstack/react-query";
import { act, renderHook, waitFor } from "@testing-library/react-native";
import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import type { Contact } from "core/directory/contact";
import { contactService } from "core/directory/contactService";
import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import { type RealtimeMessage, useWebSocket } from "core/realtime";
import * as session from "core/session/session";
import * as users from "core/session/UserProvider";
import type { ChatMessage } from "core/talk/ChatMessage";
import { changeDraft, useDraft } from "core/talk/drafts";
import { dialog } from "core/ui/dialog";
import { forgetMessages, useNotifications } from "features/notifications";
import * as appState from "platform/appState";
import { asyncStore } from "platform/asyncStore";
import type { PropsWithChildren } from "react";
import type { Assistant, Question } from "../assistant/Assistant";
import * as assistants from "../assistant/useAssistant";
import { chatInboxService } from "../inbox/chatInboxService";
import { mediaService } from "../media/mediaService";
import { messageService } from "../messages/messageService";
import { ChatProvider } from "./ChatProvider";
import { useChat } from "./useChat";
import { useReading } from "./useReading";

/**
 * Jest moves `jest.mock` above the imports and lets its factories refer only to outside variables
 * whose names begin with "mock". The value is read at each call of `useIsFocused`, so a change
 * shows at the next render.
 */
let mockFocused = false;
jest.mock("@react-navigation/native", () => ({
  ...jest.requireActual("@react-navigation/native"),
  useIsFocused: () => mockFocused,
}));
jest.mock("core/realtime", () => ({ useWebSocket: jest.fn() }));
jest.mock("features/notifications", () => ({
  useNotifications: jest.fn(),
  markNoticesRead: jest.fn(),
  forgetMessages: jest.fn(),
}));

// Notifies observers of the cache within the step that changed it.
notifyManager.setScheduler(queueMicrotask);

const me = 1;
/**
 * `beforeEach` replaces the IDs in place. Read `anna.ID` inside a test, never while the tests are
 * being declared.
 */
const anna = { ID: 2, karmicName: "Anna" };
const boris = { ID: 3, karmicName: "Boris" };

/** The mock server: messages by person, and responses that wait until the test sends them. */
const stored = new Map<number, ChatMessage[]>();
/**
 * By default the message goes from the peer to `me`; one's own message needs at least `senderId:
 * me`. The time follows from the ID (ID 10 is ten seconds after the epoch), so order by time and
 * order by ID agree.
 */
const write = (ID: number, peerId: number, changes: Partial<ChatMessage> = {}): ChatMessage => ({
  ID,
  senderId: peerId,
  recipientId: me,
  type: "text",
  content: `message ${ID}`,
  CreatedAt: new Date(ID * 1000).toISOString(),
  ...changes,
});
const getHistory = jest.spyOn(messageService, "getMessagesHistory");
/**
 * Has no default answer in `beforeEach`: a test that sends a text sets its own.
 */
const send = jest.spyOn(messageService, "sendMessage");
const postRead = jest.spyOn(chatInboxService, "markConversationRead");
const alert = jest.spyOn(dialog, "alert");
const ask = jest.fn<Promise<void>, unknown[]>();
const announce = jest.fn();
const useUserId = jest.spyOn(users, "useUserId");

const listeners = new Set<(frame: RealtimeMessage) => void>();
const openListeners = new Set<() => void>();
/**
 * Makes a subscribe function for one set. It returns the matching unsubscribe, as the socket's own
 * functions do, so effects can clean up after themselves.
 */
const hold =
  <Listener,>(all: Set<Listener>) =>
  (listener: Listener) => {
    all.add(listener);
    return () => void all.delete(listener);
  };
/**
 * One object for all renders: effects that depend on `addListener` would subscribe again at each
 * render if its identity changed.
 */
const live = {
  addListener: hold(listeners),
  addOpenListener: hold(openListeners),
  sendTypingIndicator: jest.fn(),
};
/**
 * Delivers a frame to the current subscribers and lets the resulting promises and renders settle.
 * The cast allows frames with only the fields that a test needs.
 */
const receive = (frame: object) =>
  act(async () => {
    for (const listener of listeners) listener(frame as RealtimeMessage);
  });
/**
 * Only tells the listeners that the socket is open again. What was missed meanwhile has to be put
 * in `stored` by the test.
 */
const reconnect = () =>
  act(async () => {
    for (const listener of openListeners) listener();
  });

const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={queryClient}>
    <ChatProvider>{children}</ChatProvider>
  </QueryClientProvider>
);

/** State of the chat screen for the person in its route. */
const useScreen = (person?: typeof anna) => {
  const chat = useChat(person);
  useReading(person?.ID);
  return { ...chat, inputText: useDraft(chat.talk) };
};
let result: { current: ReturnType<typeof useScreen> };
let rerender: (person?: typeof anna) => Promise<void>;
/**
 * Messages without a status, such as the other person's, appear as the bare text: "message 10"
 * beside "Hello Anna sent".
 */
const texts = () => result.current.messages.map(({ text, status }) => (status ? `${text} ${status}` : text));
const open = async (person: typeof anna) => {
  // Passes a copy, so the hook gets a new object with the same ID, and mustn't take that for
  // another person.
  await rerender({ ...person });
  // `firstReading` may be undefined, so the check is "not true" rather than "false".
  await waitFor(() => expect(result.current.firstReading?.isLoading).not.toBe(true));
};
/** Moves the focus to the screen, or away from it. */
const look = async (isFocused: boolean) => {
  // Must come before `open`: assigning the variable renders nothing by itself.
  mockFocused = isFocused;
  await open(anna);
};
/**
 * Replaces the whole draft, as a text field does when it changes; it doesn't append.
 */
const type = (text: string) => act(async () => changeDraft(result.current.talk, text));
/**
 * Changes the account both for hooks and for code that asks the session directly. The screen
 * notices at its next render.
 */
const signIn = (userId: number | undefined) => {
  useUserId.mockReturnValue(userId);
  jest.spyOn(session, "getSession").mockReturnValue({ user: userId && { ID: userId } } as never);
};

/**
 * Never reset: the first test gets 101 and 102, the next one 103 and 104.
 */
let person = 100;
beforeEach(async () => {
  // Forgets recorded calls but keeps implementations, which is why the defaults are set again
  // below.
  jest.clearAllMocks();
  queryClient.clear();
  stored.clear();
  // Drafts live as long as the app, so each test has people of its own.
  anna.ID = ++person;
  boris.ID = ++person;
  for (const level of ["info", "warn", "failure"] as const) jest.spyOn(log, level).mockReturnValue();
  alert.mockResolvedValue();
  postRead.mockResolvedValue(true);
  jest.mocked(useWebSocket).mockReturnValue(live);
  jest.mocked(useNotifications).mockReturnValue({ announce } as never);
  jest.spyOn(assistants, "useAssistant").mockReturnValue({
    messages: [],
    history: [],
    currentChatId: "7",
    // With true, `handleSendMessage` would return false before sending anything.
    isAnswering: () => false,
    ask,
  } as unknown as Assistant);
  // Pages backwards, with `beforeId` exclusive. Of 70 messages and a limit of 30, the first call
  // returns 41 to 70 with `nextBeforeId` 41, the next one 11 to 40, and the last one 1 to 10 with
  // null.
  getHistory.mockImplementation(async (peerId, limit = 30, beforeId = Infinity) => {
    const older = (stored.get(peerId) ?? []).filter(({ ID }) => ID < beforeId);
    const items = older.slice(-limit);
    const hasMore = items.length < older.length;
    return { items, hasMore, nextBeforeId: hasMore ? (items[0]?.ID ?? null) : null };
  });
  signIn(me);
  mockFocused = false;
  jest.spyOn(appState, "isAppActive").mockReturnValue(true);
  // Starts without a person and without focus, so no conversation is open until a test calls
  // `open`, `look` or `rerender`.
  const screen = await renderHook(useScreen, { wrapper });
  result = screen.result;
  rerender = screen.rerender;
});

afterEach(() => queryClient.clear());

test("adds a late response to its own conversation", async () => {
  stored.set(anna.ID, [write(10, anna.ID)]);
  stored.set(boris.ID, [write(11, boris.ID)]);
  let answer = (_: ChatMessage) => {};
  // The promise's executor runs at once, so `answer` is the real resolver before anything is sent.
  send.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  await open(anna);
  await type("Hello Anna");
  // Not awaited: the response comes only when the test calls `answer`, so waiting here would never
  // end.
  await act(async () => void result.current.handleSendMessage());
  expect(texts()).toEqual(["message 10", "Hello Anna sending"]);

  await open(boris);
  await type("Hello Anna"); // the same text, for another person
  // Boris's conversation is open and its draft equals the text being confirmed. The response must
  // change neither his messages nor his draft.
  await act(async () => answer(write(12, anna.ID, { senderId: me, content: "Hello Anna" })));
  expect(texts()).toEqual(["message 11"]);
  expect(result.current.inputText).toBe("Hello Anna");

  // `stored` doesn't contain message 12, so the sent text can only come from what the client kept
  // for Anna while Boris was shown.
  await open(anna);
  expect(texts()).toEqual(["message 10", "Hello Anna sent"]);
  expect(result.current.inputText).toBe("");
  expect(send.mock.calls).toEqual([[me, anna.ID, "Hello Anna"]]);
});

test("sends a text once, and removes only what was sent from the composer", async () => {
  await open(anna);
  await type(" Hi ");
  let answer = (_: ChatMessage) => {};
  send.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  // Both calls below use the function of a single render, like two taps before the screen updates.
  // The second has to find the composer already emptied, or the text goes out twice.
  const { handleSendMessage } = result.current;
  await act(async () => {
    void handleSendMessage();
    void handleSendMessage();
  });
  expect(send).toHaveBeenCalledTimes(1);
  expect(result.current.inputText).toBe("");
  // Begins with the text that is on its way. Clearing the composer, or cutting "Hi" from it, when
  // the confirmation comes would damage what is being typed.
  await type("Hi there");
  // The message also arrives as a WebSocket frame, before or after the response.
  const sent = write(5, anna.ID, { senderId: me, recipientId: anna.ID, content: "Hi" });
  // The frame comes first and has to take the place of the item that was being sent. The response
  // and the repeated frame then carry the same ID, 5, and must add nothing.
  await receive(sent);
  expect(texts()).toEqual(["Hi sent"]);
  await act(async () => answer(sent));
  await receive(sent);
  expect(texts()).toEqual(["Hi sent"]);
  expect(result.current.inputText).toBe("Hi there");
});

test("shows a text that was written before the first messages were loaded after them", async () => {
  const page = { items: [write(3, anna.ID), write(4, anna.ID)], hasMore: false, nextBeforeId: null };
  let answer = (_: typeof page) => {};
  const reading = new Promise<typeof page>((resolve) => (answer = resolve));
  // Both calls share one pending page, so a second request made before `answer` can't bring the
  // messages early.
  getHistory.mockReturnValueOnce(reading).mockReturnValueOnce(reading);
  // Not `open`, which would wait for the loading that only `answer` ends.
  await rerender({ ...anna });
  await type("Hi");
  send.mockResolvedValueOnce(write(5, anna.ID, { senderId: me, recipientId: anna.ID, content: "Hi" }));
  await act(async () => void result.current.handleSendMessage());
  expect(texts()).toEqual(["Hi sending"]);
  await act(async () => answer(page));
  // Message 5 was known before 3 and 4, yet has to stand after them: the page is merged with what
  // is there and doesn't replace it.
  await waitFor(() => expect(texts()).toEqual(["message 3", "message 4", "Hi sent"]));
});

test("reloads messages that were loading when the connection came back: more may have arrived in between", async () => {
  let answer = () => {};
  const page = { items: [write(3, anna.ID)], hasMore: false, nextBeforeId: null };
  // This response is fixed to message 3 alone, as if the server had read its data before message 4
  // was written.
  getHistory.mockReturnValueOnce(new Promise((resolve) => (answer = () => resolve(page))));
  await rerender({ ...anna });
  stored.set(anna.ID, [write(3, anna.ID), write(4, anna.ID)]);
  // Comes while the first request is still pending. Were that request taken as sufficient, message
  // 4 would stay missing, since no frame brings it.
  await reconnect();
  await act(async () => answer());
  await waitFor(() => expect(texts()).toEqual(["message 3", "message 4"]));
});

test("a text whose response was lost counts as sent once it arrives as a frame", async () => {
  await open(anna);
  await type("Hi");
  // The frame is delivered before the error is thrown, so when the failure is handled the text is
  // already known to have arrived. Hence the result true, no "failed" item, and nothing put back
  // in the composer.
  send.mockImplementationOnce(async () => {
    const frame = write(5, anna.ID, { senderId: me, recipientId: anna.ID, content: "Hi" });
    for (const listener of listeners) listener({ ...frame });
    throw new Error("timeout");
  });
  await act(async () => expect(await result.current.handleSendMessage()).toBe(true));
  expect(texts()).toEqual(["Hi sent"]);
  expect(result.current.inputText).toBe("");
});

test("keeps a text that couldn't be sent, in the conversation and in the composer", async () => {
  await open(anna);
  await type("Hi");
  send.mockImplementationOnce(async () => {
    // The user goes on typing while "Hi" is on its way. After the failure "Hi" returns in front,
    // on a line of its own: "Hi\nHow are you?".
    changeDraft(result.current.talk, "How are you?");
    throw new Error("timeout");
  });
  await act(async () => void (await result.current.handleSendMessage()));
  stored.set(anna.ID, [write(6, anna.ID)]);
  // Makes the conversation load again. The failed text exists only on the client and has to
  // survive the new page.
  await receive({ type: "conversation_updated", peerUserId: anna.ID });
  await waitFor(() => expect(texts()).toEqual(["Hi failed", "message 6"]));
  expect(result.current.inputText).toBe("Hi\nHow are you?");
  const { id = "" } = result.current.messages[0] ?? {};
  // A failed text stands in two places, the list and the composer. Deleting it takes it out of
  // both and leaves what was typed afterwards.
  await act(() => result.current.deleteMessage(id));
  expect(texts()).toEqual(["message 6"]);
  expect(result.current.inputText).toBe("How are you?");
});

// The slash counts only as the very first character, before trimming: " /x" goes to the person as
// "/x", while "/x" asks the assistant "x". "/" leaves an empty question and blanks leave no text,
// so neither is sent.
test.each([
  [" /x", "the person"],
  ["/x", "the assistant"],
  ["/", "nobody"],
  ["  ", "nobody"],
])("%j goes to %s", async (text, reader) => {
  await open(anna);
  send.mockResolvedValue(write(7, anna.ID, { senderId: me }));
  await act(async () => void (await result.current.handleSendMessage(text)));
  expect(send.mock.calls).toEqual(reader === "the person" ? [[me, anna.ID, "/x"]] : []);
  const question = expect.objectContaining({ text: "x", shown: "/x" });
  expect(ask.mock.calls).toEqual(reader === "the assistant" ? [[question]] : []);
});

test("restores a draft without replacing what is typed, and keeps one for each person", async () => {
  // The key contains the account and the person, so neither two people nor two accounts share a
  // draft.
  const loadDraft = ({ ID }: typeof anna) => asyncStore.getItem(`chat_draft_v1:${me}:${ID}`);
  await asyncStore.setItem(`chat_draft_v1:${me}:${anna.ID}`, " Dear Anna ");
  let find = (_: string) => {};
  // Holds back just the next read from the store; later ones work normally. The old draft is thus
  // found only after "Dear Boris" was typed, and has to give way to it.
  jest.spyOn(asyncStore, "getItem").mockReturnValueOnce(new Promise((resolve) => (find = resolve)));
  await open(boris);
  await type("Dear Boris");
  await act(async () => find("An old draft"));
  expect(result.current.inputText).toBe("Dear Boris");

  await open(anna); // before the debounce was over
  await waitFor(() => expect(result.current.inputText).toBe(" Dear Anna "));
  // Leaving Boris early must not cancel the saving of his draft.
  await waitFor(async () => expect(await loadDraft(boris)).toBe("Dear Boris"));
  expect(await loadDraft(anna)).toBe(" Dear Anna ");
  // A draft of blanks alone is removed from the store, whereas blanks around a text are kept, as
  // in " Dear Anna ".
  await type(" ");
  await waitFor(async () => expect(await loadDraft(anna)).toBeNull());
});

test("shows the next account nothing that the last one wrote", async () => {
  stored.set(anna.ID, [write(10, anna.ID)]);
  await open(anna);
  await type("Secret");
  // The server now has nothing, so anything still shown would be left over from the previous
  // account.
  stored.clear();
  signIn(5);
  // Checked right after this render, without waiting: the old messages and draft may not appear
  // even briefly.
  await rerender(anna);
  expect(result.current).toMatchObject({ messages: [], inputText: "" });
  signIn(me);
});

test("announces a message with its sender's name on other screens, unless the conversation is muted", async () => {
  const find = jest.spyOn(contactService, "getUserById");
  find.mockImplementation(async (ID) => ({ ID, karmicName: "Anna" }) as Contact);
  await receive(write(10, anna.ID));
  await receive(write(11, anna.ID, { senderId: me, recipientId: anna.ID }));
  // Has to precede message 12, since this frame is what tells the client that Boris is muted.
  await receive({ type: "conversation_updated", peerUserId: boris.ID, lastMessage: "Hi", muted: true });
  await receive(write(12, boris.ID));
  // The announcement waits for the sender's name to be looked up. The exact list of calls below
  // also proves that the own message and the muted one stayed silent.
  await waitFor(() => expect(announce).toHaveBeenCalled());
  const data = { type: "new_message", senderId: `${anna.ID}`, senderName: "Anna", messageId: "10" };
  expect(announce.mock.calls).toEqual([[{ type: "new_message", title: "Anna", body: "message 10", data }]]);

  announce.mockClear();
  // A voice message is announced by a translated label, not by its path or file name.
  await receive(write(13, anna.ID, { type: "audio", content: "/uploads/1.m4a", fileName: "voice_1.m4a" }));
  await waitFor(() => expect(announce).toHaveBeenCalled());
  expect(announce.mock.calls).toMatchObject([[{ body: getTranslation().t("chat.waiting.voice") }]]);

  // With Anna's conversation in focus message 14 is already visible, so the count stays at the one
  // call made for message 13.
  await look(true);
  await receive(write(14, anna.ID));
  expect(announce).toHaveBeenCalledTimes(1);
});

test("loads each older page once, and stops at the first message", async () => {
  // Includes both ends: `range(1, 3)` is 1, 2, 3.
  const range = (from: number, to: number) =>
    Array.from({ length: to - from + 1 }, (_, index) => from + index);
  stored.set(
    anna.ID,
    range(1, 70).map((ID) => write(ID, anna.ID)),
  );
  await open(anna);
  const load = () =>
    act(async () => {
      // Two calls in the same step, as a list may make while it scrolls. They have to share one
      // request, which makes two in all with the one from `open`.
      await Promise.all([result.current.loadOlderMessages(), result.current.loadOlderMessages()]);
    });
  await load();
  expect(getHistory).toHaveBeenCalledTimes(2);
  // A message arrives while the last page is loading.
  getHistory.mockImplementationOnce(async () => {
    for (const listener of listeners) listener({ ...write(71, anna.ID) });
    return { items: range(1, 10).map((ID) => write(ID, anna.ID)), hasMore: false, nextBeforeId: null };
  });
  await load();
  // Comparing the whole list catches gaps, duplicates and wrong order at once, and shows that
  // message 71 wasn't overwritten when the page was merged.
  expect(result.current.messages.map(({ id }) => Number(id))).toEqual(range(1, 71));
  expect(result.current.hasOlderMessages).toBe(false);
  // The last page said `hasMore: false`, so this call may not reach the server and the count
  // remains three.
  await load();
  expect(getHistory).toHaveBeenCalledTimes(3);
});

test("discards questions to the assistant when the conversation is left", async () => {
  stored.set(anna.ID, [write(10, anna.ID)]);
  await open(anna);
  // Stands in for the assistant, which puts the question into the conversation through the `talk`
  // that `useChat` hands over.
  ask.mockImplementationOnce(async (question) => {
    (question as Question).talk?.add({ id: "user_1", text: "/What?", sender: "user" });
  });
  await act(async () => void (await result.current.handleSendMessage("/What?")));
  expect(texts()).toEqual(["message 10", "/What?"]);
  await open(boris);
  await open(anna);
  expect(texts()).toEqual(["message 10"]);
});

test("removes a message once the server has deleted it, or doesn't have it any more", async () => {
  stored.set(
    anna.ID,
    [77, 78, 79].map((ID) => write(ID, anna.ID, { senderId: me })),
  );
  await open(anna);
  const remove = jest.spyOn(apiClient, "delete");
  const refuse = (status: number) =>
    new ApiFailure({ status, request: { method: "DELETE", path: "/messages" } });
  // Answers are used up in the order of the IDs below: 77 is deleted, 78 is unknown to the server
  // (404) and counts as deleted, 79 fails with 500, so it stays and causes the one alert.
  remove
    .mockResolvedValueOnce({} as never)
    .mockRejectedValueOnce(refuse(404))
    .mockRejectedValueOnce(refuse(500));
  for (const id of ["77", "78", "79"]) await act(() => result.current.deleteMessage(id));
  expect(texts()).toEqual(["message 79 sent"]);
  expect(alert).toHaveBeenCalledTimes(1);
});

test("of two photos with the same name, keeps the one that failed, even after a restart of the app", async () => {
  const photo = { type: "image", name: "image.jpg", size: 1, mimeType: "image/jpeg" } as const;
  // Keeps both ends of each upload, so the test can let the second succeed before the first fails.
  const uploads: { arrive: (message: ChatMessage) => void; fail: (error: Error) => void }[] = [];
  jest
    .spyOn(mediaService, "uploadMedia")
    .mockImplementation(() => new Promise((arrive, fail) => uploads.push({ arrive, fail })));
  await open(anna);
  await act(async () => {
    for (const uri of ["file:///1", "file:///2"]) void result.current.handleSendMedia({ ...photo, uri });
  });
  expect(result.current).toMatchObject({ isUploading: true, waitingMedia: [] });
  // Hides the server's map of the same name within this test.
  const stored = write(10, anna.ID, {
    senderId: me,
    recipientId: anna.ID,
    type: "image",
    fileName: "image.jpg",
  });
  // The frame's file name fits both uploads. Only the response of the second tells whose message
  // 10 is, so the first must not be counted as sent, not even when the frame is repeated.
  await receive(stored);
  await act(async () => uploads[1]?.arrive(stored));
  await receive(stored);
  await act(async () => uploads[0]?.fail(new Error("lost")));
  const waiting = () => result.current.waitingMedia.map(({ content }) => content);
  await waitFor(() => expect(waiting()).toEqual(["file:///1"]));

  await open(boris);
  // Stands for the restart: with the cache empty, the failed photo can come back only from where
  // it was saved.
  queryClient.clear();
  await open(anna);
  await waitFor(() => expect(waiting()).toEqual(["file:///1"]));
  const [left] = result.current.waitingMedia;
  await act(async () => left && result.current.discardWaiting(left));
  await waitFor(() => expect(waiting()).toEqual([]));
});

describe("WebSocket frames", () => {
  const own = { senderId: me };
  beforeEach(async () => {
    // Two own messages and one voice message of Anna's, loaded before each test of this group.
    stored.set(anna.ID, [
      write(40, anna.ID, own),
      write(41, anna.ID, own),
      write(42, anna.ID, { type: "audio" }),
    ]);
    await open(anna);
    // Forgets the request made by `open`, so the tests count from zero.
    getHistory.mockClear();
  });

  test("only messages between the two people are shown", async () => {
    // Refused in turn: another sender, another recipient, a message in a room, a blank text, and a
    // frame that is no chat message. Message 54 arrives twice and is shown once.
    await receive(write(50, boris.ID));
    await receive(write(51, anna.ID, { recipientId: boris.ID }));
    await receive(write(52, anna.ID, { roomId: 4 }));
    await receive(write(53, anna.ID, { content: " " }));
    await receive({ type: "offer", senderId: anna.ID, payload: {} });
    await receive(write(54, anna.ID));
    await receive(write(54, anna.ID));
    expect(result.current.messages.map(({ id }) => id)).toEqual(["40", "41", "42", "54"]);
  });

  test("a read receipt marks one message, and marks nothing as read in return", async () => {
    // Applies to 41 alone; the older message 40 stays "sent".
    await receive({ type: "message_read", peerUserId: anna.ID, messageId: 41 });
    expect(texts()).toEqual(["message 40 sent", "message 41 seen", "message 42"]);
    expect(postRead).not.toHaveBeenCalled();
  });

  test("transcripts are added, and deleted messages removed", async () => {
    const transcript = { text: "Om" };
    await receive({ type: "message_transcription_updated", mapData: { messageId: 42, transcript } });
    expect(result.current.messages.at(-1)?.mapData).toEqual({ transcript });
    await receive({ type: "delete_message", messageId: 40 });
    expect(texts()).toEqual(["message 41 sent", "message 42"]);
    // The second argument is a predicate over notices. It has to pick out those of the deleted
    // message 40 and spare those of 41.
    const [, isGone] = jest.mocked(forgetMessages).mock.lastCall ?? [];
    expect([40, 41].map((messageId) => isGone?.({ messageId, senderId: anna.ID, receivedAt: 0 }))).toEqual([
      true,
      false,
    ]);
  });

  test("the conversation is reloaded if it has a message that no frame brought", async () => {
    // Message 42 is already loaded and Boris's conversation isn't open, so neither update is a
    // reason to load.
    await receive({ type: "conversation_updated", peerUserId: anna.ID, messageId: 42 });
    await receive({ type: "conversation_updated", peerUserId: boris.ID, messageId: 99 });
    expect(getHistory).not.toHaveBeenCalled();
    // Both unknown messages are reported within one step and have to lead to a single request.
    // These frames name sender and recipient instead of `peerUserId`.
    await act(async () => {
      for (const messageId of [55, 56])
        for (const listener of listeners)
          listener({ type: "conversation_updated", senderId: anna.ID, recipientId: me, messageId });
    });
    expect(getHistory).toHaveBeenCalledTimes(1);
  });

  test("typing is shown until the other person stops, or for three seconds", async () => {
    jest.useFakeTimers();
    const frame = { type: "typing", senderId: anna.ID, recipientId: me, isTyping: true };
    const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
    await receive({ ...frame, senderId: boris.ID });
    expect(result.current.isTyping).toBe(false);
    await receive(frame);
    // The second frame, at 2900 ms, starts the three seconds anew: typing still shows at 5800 ms,
    // although the first frame's time is over, and has ended by 6000 ms, after the limit of 5900
    // ms.
    await wait(2900);
    await receive(frame);
    await wait(2900);
    expect(result.current.isTyping).toBe(true);
    await wait(200);
    expect(result.current.isTyping).toBe(false);
    await receive(frame);
    await receive({ ...frame, isTyping: false });
    expect(result.current.isTyping).toBe(false);
    await receive(frame);
    // A message from the typing person ends the indicator at once, without waiting for a frame
    // that says so.
    await receive(write(60, anna.ID));
    expect(result.current.isTyping).toBe(false);
    // Later tests wait in real time.
    jest.useRealTimers();
  });
});

describe("reading", () => {
  // Reads the count from the local inbox; undefined as long as Anna has no entry there.
  const unread = async () => {
    const inbox = await chatInboxService.readLocalSnapshot();
    return inbox.find(({ peerUserId }) => peerUserId === anna.ID)?.unreadCount;
  };

  test("marks visible messages as read, with one request for a burst", async () => {
    await look(true);
    await waitFor(() => expect(postRead.mock.calls).toEqual([[anna.ID]]));
    for (const ID of [60, 61, 62]) {
      await receive(write(ID, anna.ID));
      // The server's count of 1 must not show while the conversation is being read, so the local
      // count stays 0 after each message.
      await receive({ type: "conversation_updated", peerUserId: anna.ID, messageId: ID, unreadCount: 1 });
      expect(await unread()).toBe(0);
    }
    // One request for opening and one for all three messages.
    await waitFor(() => expect(postRead).toHaveBeenCalledTimes(2));

    await look(false);
    await receive(write(63, anna.ID));
    await waitFor(async () => expect(await unread()).toBe(1));
    expect(postRead).toHaveBeenCalledTimes(2);
  });

  test("tells the server once, also if that answers with an update that names no message", async () => {
    const update = { type: "conversation_updated", peerUserId: anna.ID };
    // False means that the first attempt failed, so the next update has to cause another. From
    // then on each success is itself followed by an update; answering that with a new request
    // would go on for ever.
    postRead.mockResolvedValueOnce(false).mockImplementation(async () => {
      setTimeout(() => [...listeners].map((listener) => listener({ ...update })));
      return true;
    });
    stored.set(anna.ID, [write(60, anna.ID)]);
    await look(true);
    await waitFor(() => expect(postRead).toHaveBeenCalledTimes(1));
    await receive(update); // the first request has failed
    await waitFor(() => expect(postRead).toHaveBeenCalledTimes(2));
    // Leaves time for a surplus request to show itself before the final count.
    await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
    expect(postRead).toHaveBeenCalledTimes(2);
  });

  test("shows messages that were sent while it was offline before it marks them as read", async () => {
    await look(true);
    await waitFor(() => expect(postRead).toHaveBeenCalled());
    postRead.mockClear();
    stored.set(anna.ID, [write(70, anna.ID)]);
    // The first reload fails, so message 70 isn't on the screen and may not be reported as read.
    getHistory.mockRejectedValueOnce(new Error("too slow"));
    await reconnect();
    expect(postRead).not.toHaveBeenCalled();
    postRead.mockImplementation(async () => {
      // Checked at the moment of the request: the message must be displayed by then, not just soon
      // after.
      expect(texts()).toEqual(["message 70"]);
      return true;
    });
    await reconnect();
    await waitFor(() => expect(postRead).toHaveBeenCalledTimes(1));
  });
});
