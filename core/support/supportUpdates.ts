import { log } from "core/log";

/** News in the user's support tickets. */
export interface SupportUpdate {
  /** The ticket with the news; any of them may have some when it isn't named. */
  conversationId?: number;
  source?: "push";
}

type Listener = (update: SupportUpdate) => void;

const listeners = new Set<Listener>();

/** Tells of news in the tickets, until the returned function is called. */
export function subscribeSupportUpdates(listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function emitSupportUpdate(update: SupportUpdate = {}): void {
  for (const listener of [...listeners]) {
    try {
      listener(update);
    } catch (error) {
      log.failure("[supportService] support update listener failed", error);
    }
  }
}
