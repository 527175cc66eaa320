const listeners = new Set<() => void>();
let open = 0;

function change(by: number): void {
  open += by;
  for (const listener of listeners) listener();
}

/**
 * Tracks the system's own sheets, for pictures, files and sharing. An iPhone opens them behind our layers, which
 * therefore hide meanwhile.
 */
export const systemSheet = {
  /** Wraps the promise of an open sheet. */
  async follow<Result>(sheet: Promise<Result>): Promise<Result> {
    change(1);
    return sheet.finally(() => change(-1));
  },
  get: () => open > 0,
  subscribe(listener: () => void): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
