import { log } from "core/log";

/** Event emitter. A listener that throws is logged as `failure`; the others still run. */
export function createListeners<Args extends unknown[] = []>(failure = "A listener failed:") {
  const listeners = new Set<(...args: Args) => void>();
  return {
    /** Returns an unsubscribe function. */
    add(listener: (...args: Args) => void): () => void {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    emit(...args: Args): void {
      for (const listener of listeners) {
        try {
          listener(...args);
        } catch (error) {
          log.failure(failure, error);
        }
      }
    },
  };
}
