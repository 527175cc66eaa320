import { createLiveValue } from "core/liveValue";

interface OpenLayer {
  /** Closes it, or answers `false` when the person is asked first. */
  close: () => unknown;
  staysOnEscape: boolean;
}

const open = createLiveValue<OpenLayer[]>([]);

const remove = (layer: OpenLayer) => {
  if (open.get().includes(layer)) open.set(open.get().filter((other) => other !== layer));
};

/** What lies over the screens at present: dialogs, sheets, menus. The way back closes them first, from the top. */
export const openLayers = {
  count: () => open.get().length,

  /** Answers what to call once it is gone. */
  add(layer: OpenLayer): () => void {
    open.set([...open.get(), layer]);
    return () => remove(layer);
  },

  /** Whether the one on top has closed. */
  closeTop(): boolean {
    const top = open.get().at(-1);
    if (!top || top.close() === false) return false;
    remove(top); // at once: it may take its time to fade
    return true;
  },

  closeByEscape(): void {
    if (!open.get().at(-1)?.staysOnEscape) openLayers.closeTop();
  },

  subscribe: open.subscribe,
};
