import { createListeners } from "core/listeners";

/** New messages or a new status in the user's support tickets. */
interface SupportUpdate {
  /** Undefined if any ticket may have changed. */
  conversationId?: number;
  source?: "push";
}

const listeners = createListeners<[SupportUpdate]>("[supportService] support update listener failed");

/** Returns an unsubscribe function. */
export const subscribeSupportUpdates = listeners.add;

export const emitSupportUpdate = (update: SupportUpdate = {}): void => listeners.emit(update);
