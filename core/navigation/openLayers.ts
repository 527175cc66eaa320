import { createLiveValue } from "core/liveValue";

interface OpenLayer {
  /** Returns `false` if it stays open for now because the user has to confirm. */
  close: () => unknown;
  staysOnEscape: boolean;
}

const open = createLiveValue<OpenLayer[]>([]);

const remove = (layer: OpenLayer) => {
  if (open.get().includes(layer)) open.set(open.get().filter((other) => other !== layer));
};

/** Open dialogs, sheets and menus. Going back closes the top one first. */
export const openLayers = {
  count: () => open.get().length,

  /** Returns a function to call once the layer is closed. */
  add(layer: OpenLayer): () => void {
    open.set([...open.get(), layer]);
    return () => remove(layer);
  },

  /** Returns whether the top layer was closed. */
  closeTop(): boolean {
    const top = open.get().at(-1);
    if (!top || top.close() === false) return false;
    remove(top); // at once, as its closing animation takes time
    return true;
  },

  closeByEscape(): void {
    if (!open.get().at(-1)?.staysOnEscape) openLayers.closeTop();
  },

  subscribe: open.subscribe,
};
