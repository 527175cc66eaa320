import { createLiveValue } from "core/liveValue";
import { navigationRef } from "./open";

interface OpenLayer {
  /** Returns `false` if it stays open for now because the user has to confirm. */
  close: () => unknown;
  staysOnEscape: boolean;
  /** Key of the screen that it belongs to. A screen above that one hides it. */
  screen?: string;
}

const open = createLiveValue<OpenLayer[]>([]);

const remove = (layer: OpenLayer) => {
  if (open.get().includes(layer)) open.set(open.get().filter((other) => other !== layer));
};

const listOn = (screens: { key: string }[] = []) =>
  open.get().filter(({ screen }) => !screen || screens.some(({ key }) => key === screen));

const listShown = () => listOn(navigationRef.getRootState()?.routes.slice(-1));

/** Open dialogs, sheets and menus. Going back closes the top one first. */
export const openLayers = {
  count: () => listShown().length,

  /** Includes hidden ones. */
  countAll: () => listOn(navigationRef.getRootState()?.routes).length,

  /** Returns a function to call once the layer is closed. */
  add(layer: OpenLayer): () => void {
    open.set([...open.get(), layer]);
    return () => remove(layer);
  },

  /** Returns whether the top layer was closed. */
  closeTop(): boolean {
    const top = listShown().at(-1);
    if (!top || top.close() === false) return false;
    remove(top); // at once, as its closing animation takes time
    return true;
  },

  closeByEscape(): void {
    if (!listShown().at(-1)?.staysOnEscape) openLayers.closeTop();
  },

  subscribe: open.subscribe,
};
