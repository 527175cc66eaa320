import { log } from "core/log";

/** Event emitter. A listener that throws is logged as `failure`; the others still run. */
export function createListeners<News extends unknown[] = []>(failure = "A listener failed:") {
  const listeners = new Set<(...news: News) => void>();
  return {
    /** Returns an unsubscribe function. */
    add(listener: (...news: News) => void): () => void {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    tell(...news: News): void {
      for (const listener of listeners) {
        try {
          listener(...news);
        } catch (error) {
          log.failure(failure, error);
        }
      }
    },
  };
}
