/** On phones there is no such event. */
export function watchPageEnd(_onEnd: () => void): () => void {
  return () => {};
}
