/** Tells when this page is closed or loaded anew. What is sent at that moment still goes out. */
export function watchPageEnd(onEnd: () => void): () => void {
  window.addEventListener("pagehide", onEnd);
  return () => window.removeEventListener("pagehide", onEnd);
}
