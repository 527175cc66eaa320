import { getTranslation } from "core/language/useTranslation";
import { createListeners } from "core/listeners";
import { log } from "core/log";
import { writeSoon } from "core/storage/writeSoon";
import type { DisplayMessage } from "core/talk/DisplayMessage";
import type { AssistantChat } from "../Assistant";
import { createWelcome } from "../personas";
import { improveTitle } from "./chatTitle";
import { applyChanges, type Changes, joinMessages, readChats, storedChat } from "./storedChats";

export interface AssistantState {
  /** The conversation on screen. It joins `history` when it is saved. */
  open: { id: string; messages: DisplayMessage[] };
  /** Most recently saved first. */
  history: AssistantChat[];
  /** Pending requests by conversation: one at a time in each. */
  waiting: ReadonlyMap<string, AbortController>;
}

/**
 * Conversations of one account with the assistant. Each has its id from the start, so a late answer is added to the
 * conversation that asked for it, even if another one is open by then.
 */
export class AssistantChats {
  #state: AssistantState = { open: { id: createId(), messages: [] }, history: [], waiting: new Map() };
  readonly #listeners = createListeners();
  /** Changes that aren't stored yet. */
  readonly #changes: Changes = new Map();
  /**
   * Stored messages of each conversation when this tab last read or wrote them: the base for merging with other tabs.
   */
  readonly #before = new Map<string, DisplayMessage[]>();
  #isLoaded = false;
  /** Cancels saving the open conversation. Undefined if it has no changes. */
  #cancelSaving?: () => void;

  constructor(readonly userId: number) {}

  readonly get = (): AssistantState => this.#state;

  readonly subscribe = this.#listeners.add;

  /** Loads the stored conversations, once. */
  async load(): Promise<void> {
    if (this.#isLoaded) return;
    try {
      const stored = await readChats(this.userId);
      this.#isLoaded = true;
      for (const { id, messages } of stored) this.#before.set(id, messages);
      this.#change({ history: applyChanges(stored, this.#changes) });
    } catch (error) {
      log.failure("Failed to load history", error);
    }
  }

  /** Opens a conversation. The previous one is saved. */
  show(id: string, messages: DisplayMessage[]): void {
    this.saveNow();
    this.#change({ open: { id, messages } });
    this.#saveSoon();
  }

  /** Opens a stored conversation, if it exists. */
  showStored(id: string): void {
    this.saveNow();
    const chat = this.#state.history.find((other) => other.id === id);
    if (!chat) return;
    if (!this.#changes.has(id)) this.#before.set(id, chat.messages);
    this.show(id, chat.messages);
  }

  /** Opens a new conversation with a welcome message. */
  greet(): void {
    const id = createId();
    this.show(id, [createWelcome(id)]);
  }

  /** Appends a message that the server's assistant sends on its own to the open conversation. */
  receive(item: DisplayMessage): void {
    this.begin();
    this.add(this.#state.open.id, item);
  }

  /**
   * Adds the welcome message to a blank conversation. Only called before the first question, so that a mere greeting
   * isn't saved.
   */
  begin(): void {
    const { id, messages } = this.#state.open;
    if (messages.length === 0) this.show(id, [createWelcome(id)]);
  }

  /** Appends a message to an open or stored conversation. A deleted conversation isn't restored. */
  add(id: string, item: DisplayMessage): void {
    const { open, history } = this.#state;
    const chat = history.find((other) => other.id === id);
    if (open.id === id) this.#changeOpen([...open.messages, item]);
    else if (chat) this.#save({ ...chat, messages: [...chat.messages, item] });
  }

  /** Removes a message from the open conversation. */
  removeItem(itemId: string): void {
    this.#changeOpen(this.#state.open.messages.filter(({ id }) => id !== itemId));
  }

  delete(ids: string[]): void {
    for (const id of ids) this.stopWaiting(id);
    if (ids.includes(this.#state.open.id)) this.#forgetSaving();
    this.#keep(new Map(ids.map((id) => [id, undefined])));
  }

  /** Returns undefined if a request is already pending there. */
  startWaiting(place: string): AbortController | undefined {
    if (this.#state.waiting.has(place)) return undefined;
    const request = new AbortController();
    this.#change({ waiting: new Map(this.#state.waiting).set(place, request) });
    return request;
  }

  /** Aborts the given request, or the pending one. */
  stopWaiting(place: string, request = this.#state.waiting.get(place)): void {
    request?.abort();
    if (!request || this.#state.waiting.get(place) !== request) return;
    this.#change({ waiting: new Map([...this.#state.waiting].filter(([other]) => other !== place)) });
  }

  /** Saves changes of the open conversation at once, without the debounce. */
  saveNow(): void {
    if (!this.#cancelSaving) return;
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
    this.#cancelSaving = writeSoon(() => this.saveNow(), 1000);
  }

  #forgetSaving(): void {
    this.#cancelSaving?.();
    this.#cancelSaving = undefined;
  }

  #save(chat: Omit<AssistantChat, "timestamp">): void {
    const title = improveTitle(chat.title, chat.messages);
    this.#keep(new Map([[chat.id, { ...chat, title, timestamp: Date.now() }]]));
  }

  #keep(changes: Changes): void {
    for (const [id, chat] of changes) this.#changes.set(id, chat);
    this.#change({ history: applyChanges(this.#state.history, changes) });
    for (const id of this.#changes.keys()) void this.#write(id);
  }

  /** Merges a change into what is stored now, as another tab may have written meanwhile. */
  async #write(id: string): Promise<void> {
    const chat = this.#changes.get(id);
    let joined: AssistantChat | undefined;
    try {
      await storedChat(this.userId, id).update((stored) => {
        joined = joinMessages(stored, chat, this.#before.get(id));
        return joined;
      });
    } catch (error) {
      log.failure("Failed to persist chat history:", error);
      return; // retried with the next change
    }
    this.#before.set(id, chat?.messages ?? []);
    if (this.#changes.get(id) !== chat) return; // changed again meanwhile
    this.#changes.delete(id);
    this.#change({ history: applyChanges(this.#state.history, new Map([[id, joined]])) });
    await this.load(); // if it has failed before
  }

  #change(part: Partial<AssistantState>): void {
    this.#state = { ...this.#state, ...part };
    this.#listeners.emit();
  }
}

let lastId = 0;

/** Returns the current time as a unique id: a second call within the same millisecond gets the next one. */
export function createId(): string {
  lastId = Math.max(Date.now(), lastId + 1);
  return String(lastId);
}

/** Key of the requests made within the conversation with a person. */
export const placeWith = (peerId: number): string => `person ${peerId}`;

const accounts = new Map<number, AssistantChats>();

/** Returns the conversations of an account. They outlive a sign-out, so that a late answer isn't lost. */
export function chatsOf(userId: number): AssistantChats {
  const chats = accounts.get(userId) ?? new AssistantChats(userId);
  accounts.set(userId, chats);
  return chats;
}
