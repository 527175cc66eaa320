import { getTranslation } from "core/language/useTranslation";
import { createListeners } from "core/listeners";
import { log } from "core/log";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import type { AssistantChat } from "../Assistant";
import { createWelcome } from "../personas";
import { improveTitle } from "./chatTitle";
import { applyChanges, type Changes, joinMessages, storedChats } from "./storedChats";

export interface AssistantState {
  /** The conversation on screen. It joins the history when it is saved. */
  open: { id: string; messages: DisplayMessage[] };
  /** The one saved last comes first. */
  history: AssistantChat[];
  /** Where an answer is on its way: one question at a time in each conversation. */
  waiting: ReadonlyMap<string, AbortController>;
}

/**
 * The conversations of one account with the assistant. Each is known by its id from its first moment, so an answer that
 * comes late finds the one in which it was asked for, whatever is shown by then.
 */
export class AssistantChats {
  #state: AssistantState = { open: { id: createId(), messages: [] }, history: [], waiting: new Map() };
  readonly #listeners = createListeners();
  /** What the device doesn't keep yet. */
  #changes: Changes = new Map();
  /** What was stored of each conversation when this tab last read or wrote it. */
  readonly #before = new Map<string, DisplayMessage[]>();
  #saving?: ReturnType<typeof setTimeout>;
  #writing?: ReturnType<typeof setTimeout>;

  constructor(readonly userId: number) {}

  readonly get = (): AssistantState => this.#state;

  readonly subscribe = this.#listeners.add;

  /** Reads what the device keeps. */
  async load(): Promise<void> {
    try {
      const stored = await storedChats(this.userId).get();
      for (const { id, messages } of stored) this.#before.set(id, messages);
      this.#change({ history: applyChanges(stored, this.#changes) });
    } catch (error) {
      log.failure("Failed to load history", error);
    }
  }

  /** Shows a conversation in place of the open one, which is kept as it is. */
  show(id: string, messages: DisplayMessage[]): void {
    this.saveNow();
    this.#change({ open: { id, messages } });
    this.#saveSoon();
  }

  /** Shows a stored conversation, if there is one under this id. */
  showStored(id: string): void {
    this.saveNow();
    const chat = this.#state.history.find((other) => other.id === id);
    if (!chat) return;
    if (!this.#changes.has(id)) this.#before.set(id, chat.messages);
    this.show(id, chat.messages);
  }

  /** Begins a conversation and shows it. */
  greet(): void {
    const id = createId();
    this.show(id, [createWelcome(id)]);
  }

  /** Puts what the server's assistant says by itself into the open conversation. */
  receive(item: DisplayMessage): void {
    this.begin();
    this.add(this.#state.open.id, item);
  }

  /** A conversation is kept only once something is said after its greeting. */
  begin(): void {
    const { id, messages } = this.#state.open;
    if (messages.length === 0) this.show(id, [createWelcome(id)]);
  }

  /** Puts an item at the end of a conversation, open or stored. One that was deleted stays so. */
  add(id: string, item: DisplayMessage): void {
    const { open, history } = this.#state;
    const chat = history.find((other) => other.id === id);
    if (open.id === id) this.#changeOpen([...open.messages, item]);
    else if (chat) this.#save({ ...chat, messages: [...chat.messages, item] });
  }

  /** Takes an item out of the open conversation. */
  removeItem(itemId: string): void {
    this.#changeOpen(this.#state.open.messages.filter(({ id }) => id !== itemId));
  }

  delete(ids: string[]): void {
    for (const id of ids) this.stopWaiting(id);
    if (ids.includes(this.#state.open.id)) this.#forgetSaving();
    this.#keep(new Map(ids.map((id) => [id, undefined])));
  }

  /** Gives nothing where an answer is on its way already. */
  startWaiting(place: string): AbortController | undefined {
    if (this.#state.waiting.has(place)) return undefined;
    const request = new AbortController();
    this.#change({ waiting: new Map(this.#state.waiting).set(place, request) });
    return request;
  }

  /** Ends the given request, or whichever runs there. */
  stopWaiting(place: string, request = this.#state.waiting.get(place)): void {
    request?.abort();
    if (!request || this.#state.waiting.get(place) !== request) return;
    this.#change({ waiting: new Map([...this.#state.waiting].filter(([other]) => other !== place)) });
  }

  /** Doesn't wait for the pause that follows each change of the open conversation. */
  saveNow(): void {
    if (!this.#saving) return;
    this.#forgetSaving();
    const { open, history } = this.#state;
    const known = history.find(({ id }) => id === open.id);
    if (known || open.messages.length > 0)
      this.#save({ ...open, title: known?.title ?? getTranslation().t("chat.history") });
  }

  #changeOpen(messages: DisplayMessage[]): void {
    this.#change({ open: { ...this.#state.open, messages } });
    this.#saveSoon();
  }

  #saveSoon(): void {
    this.#forgetSaving();
    this.#saving = setTimeout(() => this.saveNow(), 1000);
  }

  #forgetSaving(): void {
    clearTimeout(this.#saving);
    this.#saving = undefined;
  }

  #save(chat: Omit<AssistantChat, "timestamp">): void {
    const title = improveTitle(chat.title, chat.messages);
    this.#keep(new Map([[chat.id, { ...chat, title, timestamp: Date.now() }]]));
  }

  #keep(changes: Changes): void {
    this.#changes = new Map([...this.#changes, ...changes]);
    this.#change({ history: applyChanges(this.#state.history, changes) });
    clearTimeout(this.#writing);
    this.#writing = setTimeout(() => void this.#write(), 120);
  }

  /** Changes what is stored by now: another tab may have added to it, or it couldn't be read at the start. */
  async #write(): Promise<void> {
    const changes = this.#changes;
    let chats: AssistantChat[] = [];
    try {
      await storedChats(this.userId).update((stored) => {
        chats = applyChanges(stored, joinMessages(stored, changes, this.#before));
        return chats;
      });
    } catch (error) {
      log.failure("Failed to persist chat history:", error);
      return; // the next one tries again
    }
    for (const [id, chat] of changes) this.#before.set(id, chat?.messages ?? []);
    const isNew = ([id, chat]: [string, AssistantChat | undefined]) =>
      !changes.has(id) || changes.get(id) !== chat;
    this.#changes = new Map([...this.#changes].filter(isNew));
    this.#change({ history: applyChanges(chats, this.#changes) });
  }

  #change(part: Partial<AssistantState>): void {
    this.#state = { ...this.#state, ...part };
    this.#listeners.tell();
  }
}

let lastId = 0;

/** The time at which a conversation begins; of two at once, the second is a moment late. */
export function createId(): string {
  lastId = Math.max(Date.now(), lastId + 1);
  return String(lastId);
}

/** Where something is asked between the messages with a person. */
export const placeWith = (peerId: number): string => `person ${peerId}`;

const accounts = new Map<number, AssistantChats>();

/** They outlast a sign-out, so that an answer that comes after it isn't lost. */
export function chatsOf(userId: number): AssistantChats {
  const chats = accounts.get(userId) ?? new AssistantChats(userId);
  accounts.set(userId, chats);
  return chats;
}
