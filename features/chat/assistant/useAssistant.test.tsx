/*
 * Runs the assistant's hook with its real conversations and storage calls against a mocked API
 * client and fake time. `start` loads the account's conversations and renders the hook, `ask`
 * sends a question without waiting for its answer, and `answer` settles the oldest request still
 * queued. Because a request stays open until the test settles or aborts it, tests can switch
 * conversations or accounts in between. Saving, retries and timeouts happen when `pass` moves the
 * clock.
 */
import { act, renderHook } from "@testing-library/react-native";
import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import type { Json } from "core/api/records";
import { changeLanguage, textsReady } from "core/language/i18n";
import { log } from "core/log";
import * as session from "core/session/session";
import * as users from "core/session/UserProvider";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import { asyncStore } from "platform/asyncStore";
import { chatInboxService } from "../inbox/chatInboxService";
import type { Assistant } from "./Assistant";
import { AssistantChats, chatsOf } from "./chats/AssistantChats";
import { unnamed } from "./chats/chatTitle";
import { useAssistant } from "./useAssistant";

jest.useFakeTimers();
const failure = jest.spyOn(log, "failure").mockReturnValue();
jest.spyOn(log, "info").mockReturnValue();
const useUserId = jest.spyOn(users, "useUserId");

/** The mock server: what a search finds, and answers that arrive when the test sends them. */
const post = jest.spyOn(apiClient, "post");
const get = jest.spyOn(apiClient, "get");
let found: object = {};
/**
 * Holds one function per language model request, oldest first. Aborting a request rejects it but
 * leaves its function here, so a test that goes on asking must drop that entry itself.
 */
let answers: ((outcome: string | ApiFailure) => void)[] = [];
/**
 * The text in `body.error` lets a test tell whether the server's own words or a general message
 * reach the user.
 */
const refuse = (status: number) =>
  new ApiFailure({
    status,
    body: { error: "Limit of the trace" } as unknown as Json,
    request: { method: "POST", path: "" },
  });

let me = 0;
let assistant: { current: Assistant };
let view: { rerender: () => Promise<void>; unmount: () => Promise<void> };
/**
 * Loading comes before rendering, so the first render already sees the stored conversations. A
 * test that prepares storage must do so before calling this.
 */
const start = async () => {
  useUserId.mockReturnValue(me);
  await act(() => chatsOf(me).load());
  const { result, rerender, unmount } = await renderHook(useAssistant);
  assistant = result;
  view = { rerender: () => rerender(undefined), unmount };
  await pass(0);
};
/**
 * The async variant also runs promise callbacks between timers, which chains of requests and saves
 * depend on. `void` makes the callback return nothing to `act`.
 */
const pass = (time: number) => act(async () => void (await jest.advanceTimersByTimeAsync(time)));
const ask = async (text: string) => {
  // The question's promise is deliberately not awaited: it can stay pending until `answer` is
  // called, and the test would hang here.
  await act(async () => void assistant.current.ask({ text, shown: text }));
  await pass(0);
};
const answer = async (outcome: string | ApiFailure) => {
  // Takes the oldest entry; with none queued, nothing happens.
  await act(async () => answers.shift()?.(outcome));
  await pass(0);
};
const texts = () => assistant.current.messages.map(({ text }) => text);
const titles = () => assistant.current.history.map(({ title }) => title);
const keyOf = (id: string) => `chat_history:${me}:${id}`;
/**
 * Reads straight from storage, not from the hook, so it shows what would survive a restart. The
 * key prefix limits it to the current account.
 */
const stored = async () => {
  const names = (await asyncStore.getAllKeys()).filter((name) => name.startsWith(keyOf("")));
  return (await asyncStore.multiGet(names)).map(([, chat]) => JSON.parse(chat ?? ""));
};

// The expected texts below are Russian, so the translations must be loaded and the language set
// before a hook renders.
beforeAll(async () => {
  await textsReady();
  await changeLanguage("ru");
});
beforeEach(async () => {
  // Clears recorded calls but keeps mock implementations, so the silenced log functions stay
  // silent.
  jest.clearAllMocks();
  // A list left under this key, which names no account, would be taken over by the next account
  // that loads.
  await asyncStore.removeItem("chat_history");
  me++; // conversations live as long as the app
  jest.spyOn(session, "getSession").mockReturnValue({ user: { ID: me } } as never);
  found = {};
  answers = [];
  post.mockImplementation(async (path, _, { signal } = {}) => {
    // Searches are answered at once from `found`, so `answers` holds nothing but requests to the
    // model.
    if (path === "/rag/query-hybrid") return { data: found as Json, status: 200, headers: {} };
    return new Promise((resolve, reject) => {
      // Imitates a cancelled request. Without it, a stopped or timed-out question would stay
      // pending for good.
      signal?.addEventListener("abort", () =>
        reject(new ApiFailure({ code: "ERR_CANCELED", request: { method: "POST", path } })),
      );
      answers.push((outcome) => {
        if (outcome instanceof ApiFailure) return reject(outcome);
        const data = { choices: [{ message: { content: outcome } }] } as unknown as Json;
        resolve({ data, status: 200, headers: {} });
      });
    });
  });
});
afterEach(() => view.unmount());

test("saves a conversation a second after its first question, titled with the question's first word", async () => {
  await start();
  expect(texts()).toEqual(["Suvrin дас. Я ваш помощник 🙇‍♂️. Чем могу помочь?"]);
  await pass(2000);
  expect(assistant.current.history).toEqual([]); // a welcome message alone isn't saved
  await ask("  Что такое экадаши?");
  // The conversation isn't in the history until it is saved, so it has no current id yet.
  expect(assistant.current.currentChatId).toBeNull();
  await answer("Одиннадцатый день");
  await pass(1000);
  expect(titles()).toEqual(["Что..."]);
  expect(assistant.current.currentChatId).toBe(assistant.current.history[0]?.id);
  // The three stored messages are the welcome, the question and the answer: the welcome is kept
  // once a question follows it.
  expect(await stored()).toMatchObject([
    { title: "Что...", messages: [{}, {}, { text: "Одиннадцатый день" }] },
  ]);
});

test("adds an answer to the conversation that asked for it, even if another one is open", async () => {
  await start();
  await ask("First");
  // The conversation isn't in the history yet, so `currentChatId` can't supply its id; the id of
  // the welcome message contains it.
  const id = assistant.current.messages[0]?.id.replace("welcome_", "") as string;
  await act(async () => assistant.current.handleNewChat());
  // Starting a new conversation saves at once, without the usual second of delay, and lists the
  // blank one under the default title.
  expect(titles()).toEqual(["История чатов", "First"]);
  expect([assistant.current.isAnswering(), texts().length]).toEqual([false, 1]);
  await ask("Second");
  // Two requests are open now. This settles the older one, whose conversation is no longer on
  // screen, so the visible messages must not change.
  await answer("To the first");
  expect(texts().slice(1)).toEqual(["Second"]);
  await answer("To the second");
  expect(texts().slice(1)).toEqual(["Second", "To the second"]);
  await act(async () => assistant.current.loadChat(id));
  expect(texts().slice(1)).toEqual(["First", "To the first"]);

  await ask("Third");
  // The open conversation is deleted while its question is pending. The late answer must neither
  // bring it back nor land in the blank one that replaces it.
  await act(async () => assistant.current.deleteChat(id));
  await answer("To nobody");
  expect(texts()).toHaveLength(1);
  await pass(1200);
  expect(titles()).toEqual(["История чатов", "Second"]);
  expect(await stored()).toHaveLength(2);
});

test("keeps a question between two people there, and sends none of their messages along", async () => {
  await start();
  const items: string[] = [];
  // Stands in for the conversation between two people: the question and answer go to `add` rather
  // than to the assistant's own conversations.
  const talk = { peerId: 12, add: ({ text }: DisplayMessage) => void items.push(text) };
  await act(
    async () =>
      void assistant.current.ask({ text: "What does it mean?", shown: "/What does it mean?", talk }),
  );
  // Waiting is tracked per person, so a question asked in the talk with 12 doesn't block the one
  // with 13.
  expect([assistant.current.isAnswering(12), assistant.current.isAnswering(13)]).toEqual([true, false]);
  // `toMatchObject` also compares array lengths, so a third message in the request would fail the
  // test.
  expect(post.mock.calls.at(-1)?.[1]).toMatchObject({
    model: "auto",
    messages: [
      { role: "system", content: expect.stringContaining("Russian") },
      { role: "user", content: "What does it mean?" },
    ],
  });
  await answer("Hello");
  expect(items).toEqual(["/What does it mean?", "Hello"]);
  expect(assistant.current.history).toEqual([]);
});

// Each row gives a name, the way the wait ends, and the messages this adds. Stopping adds none;
// the timeout adds one explanation.
test.each([
  ["stopped", async () => act(async () => assistant.current.stop()), []],
  ["given up after half a minute", async () => pass(30_000), ["Ответ не пришёл вовремя."]],
])("a question that was %s gets no answer, and the next one can be asked", async (_, end, told) => {
  await start();
  await ask("Slow");
  // Ignored, because the first question is still waiting. It must not appear among the messages or
  // send a request of its own.
  await ask("Pressed twice");
  expect(assistant.current.isAnswering()).toBe(true);
  await end();
  expect(assistant.current.isAnswering()).toBe(false);
  await ask("Next");
  // The first request was aborted, but its entry is still queued. Without this line, "Quick" would
  // go to that dead request and "Next" would stay unanswered.
  answers.shift(); // the answer to the first question
  await answer("Quick");
  expect(texts().slice(1)).toEqual(["Slow", ...told, "Next", "Quick"]);
  // The timeout message carries the question it failed to answer; a stopped question leaves no
  // such message.
  const unanswered = assistant.current.messages.flatMap((message) => message.unanswered ?? []);
  expect(unanswered).toEqual(told.map(() => "Slow"));
  expect(failure.mock.calls.every(([what]) => !what.includes("RAG"))).toBe(true);
});

// A 500 is tried four times, the other two statuses twice. The server's own text is shown for 413
// alone.
test.each([
  [500, 4, "Произошла техническая ошибка"],
  [401, 2, "Произошла техническая ошибка"],
  [413, 2, "Limit of the trace"],
])("after the status %d it tries %d times, then shows the reason", async (status, tries, words) => {
  await start();
  await ask("Hi");
  // Before each refusal just the welcome and the question are visible, so failed tries stay
  // hidden. The second that passes afterwards lets the next try start; after the last one, the
  // error is the third message.
  for (let number = 0; number < tries; number++) {
    expect(texts()).toHaveLength(2);
    await answer(refuse(status));
    await pass(1000);
  }
  expect(texts()[2]).toContain(`Ошибка: ${words}`);
  // An additional try would have left an unanswered request here.
  expect(answers).toHaveLength(0);
});

test("a tab of the menu starts a conversation that searches there", async () => {
  await start();
  await ask("Hi");
  await answer("Hello");
  await act(async () => assistant.current.handleMenuOption("chat.searchTabs.shops"));
  expect(titles()).toEqual(["Hi"]);
  // The first conversation already has a question, so the tab opened a new one, which isn't saved
  // yet.
  expect(assistant.current.currentChatId).toBeNull();
  // With `sources` empty, the sources come from `results`. Each result lacks some fields, to show
  // the defaults that fill them.
  found = {
    assistant_context: { sources: [], confidence: "high" },
    results: [{ id: "a", sourceUrl: "/products/1" }, { domain: "market" }],
  };
  await ask("Honey");
  // The last request is the one to the model; the search came just before it.
  expect(post.mock.calls.at(-2)?.[1]).toEqual({
    query: "Honey",
    topK: 5,
    includePrivate: false,
    domains: ["market"],
  });
  await answer("Here");
  // The word "high" isn't a number and becomes 0. Default ids count from 0 and default titles from
  // 1, so the second result is `source_1` with the number 2 in its title.
  expect(assistant.current.messages.at(-1)?.assistantContext).toMatchObject({
    confidence: 0,
    sources: [
      { id: "a", domain: "unknown", title: "Источник 1", snippet: "", sourceUrl: "/products/1" },
      { id: "source_1", domain: "market", title: "Источник 2" },
    ],
  });
});

test("searches the user's own chats without sending anything to a language model", async () => {
  await start();
  const chats = [
    { peerUserId: 12, peerUserPreview: "Анна", lastMessage: "Чай в пять" },
    { peerUserId: 13, peerUserPreview: "Борис", lastMessage: "Билеты куплены" },
  ];
  get.mockResolvedValueOnce({ data: { items: chats } as unknown as Json, status: 200, headers: {} });
  await chatInboxService.listConversations(); // stores both on the device
  // The server's reply to the search itself, which contains just the first of the two chats.
  get.mockResolvedValueOnce({
    data: { items: chats.slice(0, 1) } as unknown as Json,
    status: 200,
    headers: {},
  });
  await act(async () => assistant.current.handleMenuOption("chat.searchTabs.chat"));
  await ask("чай");
  expect(get.mock.calls.at(-1)?.[1]?.query).toMatchObject({ q: "чай" });
  expect(assistant.current.messages.at(-1)?.assistantContext?.sources).toMatchObject([
    { domain: "chat", sourceId: 12, title: "Анна", snippet: "Чай в пять" },
  ]);
  expect(post).not.toHaveBeenCalled();
});

test("finds people by a description, too", async () => {
  await start();
  // The mock server finds people by exact query text, so the keys show which shortened words the
  // search must send: person 7 can be found through "Вриндаван" alone, without the case ending in
  // the question.
  const people: Record<string, object[]> = {
    Арджун: [
      { ID: 5, karmicName: "Арджун", city: "Дели" },
      { ID: 6, karmicName: "Арджун", city: "Вриндаван" },
    ],
    Вриндаван: [
      { ID: 7, karmicName: "Прия", city: "Вриндаван" },
      { ID: 6, karmicName: "Арджун" },
    ],
    // These letters are also part of "Samara".
    Мар: [{ ID: 8, karmicName: "Ксения", city: "Samara" }],
    Мари: [
      { ID: me, karmicName: "Мария", city: "Moscow" },
      { ID: 9, karmicName: "Мария", city: "Moscow" },
    ],
  };
  get.mockImplementation(async (_, { query } = {}) => {
    const items = people[String(query?.q)] ?? [];
    return { data: { items, total: items.length } as unknown as Json, status: 200, headers: {} };
  });
  await act(async () => assistant.current.handleMenuOption("chat.searchTabs.contacts"));
  const findSources = () => assistant.current.messages.at(-1)?.assistantContext?.sources;
  await ask("Арджун из Вриндавана");
  // Person 6 matches both the name and the city and so comes first. Persons 5 and 7 match one word
  // each, and 6 isn't listed twice.
  expect(findSources()?.map(({ sourceId }) => sourceId)).toEqual([6, 5, 7]);
  await ask("Найди Марию");
  // The account's own entry is left out, and so is person 8, whose city merely contains the
  // letters. The city is shown in the user's language.
  expect(findSources()).toMatchObject([{ sourceId: 9, snippet: "Москва" }]);
});

test("merges what two tabs ask in the same conversation", async () => {
  const message = (id: string): DisplayMessage => ({ id, text: id, sender: "user" });
  const chat = { id: "5", title: "Tea", timestamp: 5, messages: [message("first")] };
  await asyncStore.setItem(keyOf("5"), JSON.stringify(chat));
  await start();
  // Separate instances stand for two tabs: each has its own memory, and they share nothing but
  // storage.
  const tabs = [new AssistantChats(me), new AssistantChats(me)] as const;
  for (const tab of tabs) {
    await tab.load();
    tab.showStored("5");
  }
  // The tabs take turns: the first adds questions 0 and 2, the second 1 and 3. Each turn waits
  // long enough for the save, so every save meets changes the other tab has written.
  for (const [index, tab] of [...tabs, ...tabs].entries()) {
    tab.add("5", message(`question ${index}`));
    await pass(1200);
  }
  // Merging must not bring a removed message back from storage, nor lose the other tab's
  // questions.
  tabs[0].removeItem("question 0");
  await pass(1200);
  const [kept] = await stored();
  // Sorted, because this test checks which messages survive, not their order.
  expect(kept.messages.map(({ id }: DisplayMessage) => id).sort()).toEqual([
    "first",
    "question 1",
    "question 2",
    "question 3",
  ]);
});

test("assigns conversations without an owner to the first account that signs in, and keeps accounts apart", async () => {
  // Its title is a default one in another language, so a title made from the first question
  // replaces it.
  const old = {
    id: "5",
    title: "Chat History",
    timestamp: 5,
    messages: [{ id: "1", text: "Hi there", sender: "user" }],
  };
  await asyncStore.setItem("chat_history", JSON.stringify([old]));
  await start();
  expect(titles()).toEqual(["Hi..."]);
  await ask("Mine");
  // Switches accounts while a question is pending. The answer must reach the account that asked,
  // not the one now on screen.
  me++;
  useUserId.mockReturnValue(me);
  await view.rerender();
  await answer("Late");
  expect([titles(), texts().length]).toEqual([[], 1]);
  me--;
  useUserId.mockReturnValue(me);
  await view.rerender();
  await pass(1000);
  expect([titles(), texts().slice(1)]).toEqual([
    ["Mine", "Hi..."],
    ["Mine", "Late"],
  ]);
  expect(assistant.current.history[0]?.messages.at(-1)?.text).toBe("Late");
});

test("doesn't overwrite conversations that couldn't be read at first", async () => {
  const old = { id: "5", title: "Old", timestamp: 5, messages: [] };
  await asyncStore.setItem(keyOf("5"), JSON.stringify(old));
  // Fails once, during the load in `start`; the next read succeeds.
  jest.mocked(asyncStore.getAllKeys).mockRejectedValueOnce(new Error("locked"));
  await start();
  expect(titles()).toEqual([]);
  // Saving reads the storage again first. Had it trusted the empty history on screen, the old
  // conversation would have been lost.
  await act(async () => assistant.current.handleNewChat());
  await pass(0);
  expect(titles()).toEqual(["История чатов", "Old"]);
  expect(await stored()).toHaveLength(2);
});

test("knows the default title in every language", () => {
  // `unnamed` must list the default title of each of these languages, in this order after the
  // empty title. Changing a translation of `history` means changing that list, too.
  const names = ["ru", "en", "hi"].map((language) => require(`i18n/${language}/chat.json`).history);
  expect(unnamed).toEqual(["", ...names]);
});
