interface OpenLayer {
  /** Closes it, or answers `false` when the person is asked first. */
  close: () => unknown;
  staysOnEscape: boolean;
}

let open: OpenLayer[] = [];
const listeners = new Set<() => void>();

function change(next: OpenLayer[]) {
  open = next;
  for (const listener of listeners) listener();
}

const remove = (layer: OpenLayer) => {
  if (open.includes(layer)) change(open.filter((other) => other !== layer));
};

/** What lies over the screens at present: dialogs, sheets, menus. The way back closes them first, from the top. */
export const openLayers = {
  count: () => open.length,

  /** Answers what to call once it is gone. */
  add(layer: OpenLayer): () => void {
    change([...open, layer]);
    return () => remove(layer);
  },

  /** Whether the one on top has closed. */
  closeTop(): boolean {
    const top = open.at(-1);
    if (!top || top.close() === false) return false;
    remove(top); // at once: it may take its time to fade
    return true;
  },

  closeByEscape(): void {
    if (!open.at(-1)?.staysOnEscape) openLayers.closeTop();
  },

  subscribe(listener: () => void): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
