import { storedValue } from "core/storage/storedValue";

const atFirst = {
  quick: true,
  appearance: false,
  performance: false,
  background: false,
  ai: false,
  location: false,
  models: false,
};

export type PanelName = keyof typeof atFirst;

/** Which sections of the settings are open, stored on the device. */
export const openPanels = storedValue<Record<PanelName, boolean>>("settings_screen_expanded_panels_v1", {
  initial: atFirst,
  read(text) {
    const stored: unknown = JSON.parse(text);
    return typeof stored === "object" ? { ...atFirst, ...stored } : atFirst;
  },
});
