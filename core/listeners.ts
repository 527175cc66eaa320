import { log } from "core/log";

/**
 * Those who want to hear of something (an event emitter). One that breaks costs the others nothing, and is logged as
 * `failure`.
 */
export function createListeners<News extends unknown[] = []>(failure = "A listener failed:") {
  const listeners = new Set<(...news: News) => void>();
  return {
    /** Gives back how to stop. */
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
