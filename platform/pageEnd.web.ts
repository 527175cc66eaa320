/**
 * Called when the page is closed or reloaded. Requests sent at that moment still go out. Returns an unsubscribe
 * function.
 */
export function watchPageEnd(onEnd: () => void): () => void {
  window.addEventListener("pagehide", onEnd);
  return () => window.removeEventListener("pagehide", onEnd);
}
