import { createLiveValue } from "core/liveValue";
import { modelsConfig } from "./models";
import { readSettings, type StoredSettings } from "./storedSettings";

export interface Settings extends StoredSettings {
  isSettingsLoaded: boolean;
  // The following settings aren't stored.
  currentModel: string;
  currentProvider: string;
  /** Maximum width of a picture in a chat, in points. */
  imageSize: number;
  /** Alignment of pictures in a chat: "left", "right", anything else for centered. */
  imagePosition: string;
  /** Whether the assistant's drawer is open. */
  isMenuOpen: boolean;
}

const current = createLiveValue<Settings>({
  ...readSettings(new Map()),
  isSettingsLoaded: false,
  currentModel: modelsConfig.text.model,
  currentProvider: modelsConfig.text.provider,
  imageSize: 280,
  imagePosition: "left",
  isMenuOpen: false,
});

/** The current settings. Components read them with `useSetting`. */
export const settings = {
  get: current.get,
  change: (part: Partial<Settings>): void => current.set({ ...current.get(), ...part }),
  subscribe: current.subscribe,
};
