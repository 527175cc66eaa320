const listeners = new Set<() => void>();
let open = 0;

function change(by: number): void {
  open += by;
  for (const listener of listeners) listener();
}

/** The phone's own sheets, for pictures, files and sharing. An iPhone opens them behind ours, which hide meanwhile. */
export const systemSheet = {
  /** Wraps what opens one, and ends when it closes. */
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
