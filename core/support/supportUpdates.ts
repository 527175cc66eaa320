import { createListeners } from "core/listeners";

/** News in the user's support tickets. */
interface SupportUpdate {
  /** The ticket with the news; any of them may have some when it isn't named. */
  conversationId?: number;
  source?: "push";
}

const listeners = createListeners<[SupportUpdate]>("[supportService] support update listener failed");

/** Tells of news in the tickets, until the returned function is called. */
export const subscribeSupportUpdates = listeners.add;

export const emitSupportUpdate = (update: SupportUpdate = {}): void => listeners.tell(update);
