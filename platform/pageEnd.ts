/** Phones end an app without a word. */
export function watchPageEnd(_onEnd: () => void): () => void {
  return () => {};
}
