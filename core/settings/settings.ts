import { modelsConfig } from "./models";
import { readSettings, type StoredSettings } from "./storedSettings";

export interface Settings extends StoredSettings {
  isSettingsLoaded: boolean;
  // What follows is forgotten when the app is closed.
  currentModel: string;
  currentProvider: string;
  /** The greatest width of a picture in a chat, in points. */
  imageSize: number;
  /** Where pictures stand in a chat: "left", "right", anything else for the middle. */
  imagePosition: string;
  /** Whether the assistant's drawer is open. */
  isMenuOpen: boolean;
}

let current: Settings = {
  ...readSettings(new Map()),
  isSettingsLoaded: false,
  currentModel: modelsConfig.text.model,
  currentProvider: modelsConfig.text.provider,
  imageSize: 280,
  imagePosition: "left",
  isMenuOpen: false,
};
const listeners = new Set<() => void>();

/** The settings in force. Components read them with `useSetting`. */
export const settings = {
  get: (): Settings => current,
  change(part: Partial<Settings>): void {
    current = { ...current, ...part };
    for (const listener of listeners) listener();
  },
  subscribe(listener: () => void): () => void {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};
