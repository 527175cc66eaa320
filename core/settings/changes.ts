/*
 * Puts each choice into the shared settings in memory first and then writes it to the storage. A
 * failed write is logged by `saveSettings`, not thrown, so the new value stays in use for the
 * current run. Backgrounds go through two editors, one per place. Picture size, picture position,
 * the drawer and the model are held in memory only and start from their defaults again after a
 * restart.
 */
import { log } from "core/log";
import { getSession } from "core/session/session";
import { reportRuntimeStress } from "./autoDegrade";
import { editBackground } from "./editBackground";
import { saveSettings } from "./loadAndSave";
import { modelsConfig } from "./models";
import { settings } from "./settings";
import { autoMagicKey, type Choices, choices } from "./storedSettings";

/**
 * `showNextSlide` is reachable only through these two objects, because the setters below leave it
 * out.
 */
export const portalBackground = editBackground("portal");
export const chatBackground = editBackground("chat");

/**
 * Builds the setter of one choice; the name also determines which values it accepts. For example,
 * the setter for `themeMode` called with "dark" changes `themeMode` in memory and stores "dark"
 * under "theme_mode".
 */
function choose<Name extends keyof Choices>(name: Name, words: string) {
  return async (value: Choices[Name]) => {
    settings.change({ [name]: value });
    await saveSettings({ [choices[name].key]: value }, `Failed to save ${words}`);
  };
}

/** Setters of all settings. They take effect at once; the promise resolves when the value is stored. */
export const settingChanges = {
  setThemeMode: choose("themeMode", "theme setting"),
  setScreenVisualStyle: choose("screenVisualStyle", "screen visual style"),
  setChatBubbleStyle: choose("chatBubbleStyle", "chat bubble style"),
  setAssistantType: choose("assistantType", "assistant type"),
  setPortalIconStyle: choose("portalIconStyle", "portal icon style"),
  setPerformanceMode: choose("performanceMode", "performance mode"),
  async toggleAutoMagic() {
    // Read from memory rather than from the storage, so a second call made while the first is
    // still writing switches back correctly.
    const isAutoMagicEnabled = !settings.get().isAutoMagicEnabled;
    settings.change({ isAutoMagicEnabled });
    await saveSettings({ [autoMagicKey]: String(isAutoMagicEnabled) }, "Failed to save auto magic settings");
  },

  setPortalBackground: portalBackground.setBackground,
  setIsSlideshowEnabled: portalBackground.switchSlideshow,
  setSlideshowInterval: portalBackground.setInterval,
  addWallpaperSlide: portalBackground.addSlide,
  removeWallpaperSlide: portalBackground.removeSlide,

  setChatBackground: chatBackground.setBackground,
  setChatSlideshowEnabled: chatBackground.switchSlideshow,
  setChatSlideshowInterval: chatBackground.setInterval,
  addChatWallpaperSlide: chatBackground.addSlide,
  removeChatWallpaperSlide: chatBackground.removeSlide,

  setImageSize: (imageSize: number) => settings.change({ imageSize }),
  setImagePosition: (imagePosition: string) => settings.change({ imagePosition }),
  setIsMenuOpen: (isMenuOpen: boolean) => settings.change({ isMenuOpen }),

  selectModel(model: string, provider: string) {
    settings.change({ currentModel: model, currentProvider: provider });
    log.info(`Model switched to: ${model} (${provider})`);
  },
  /** There is only one model, so this resets the choice. */
  fetchModels() {
    // For guests the current model stays as it is.
    if (!getSession().user) return log.info("Skipping model fetch: User not logged in");
    const { model, provider } = modelsConfig.text;
    settings.change({ currentModel: model, currentProvider: provider });
    log.info("Models fixed to PolzaAI only");
  },
  reportRuntimeStress,
};
