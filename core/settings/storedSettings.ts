/*
 * Defines the keys, options and defaults of the stored settings, and turns stored texts into a
 * complete set of settings. `readSettings` works on a map of texts and doesn't access the storage
 * itself, so an empty map yields the defaults, which is also how the live settings begin. Texts
 * are checked one by one, so a damaged one costs only its own setting. Saving and loading share
 * the keys, so renaming one abandons the values stored under it.
 */
import { Platform } from "react-native";
import { type Background, type BackgroundType, createBackground } from "./backgrounds";
import { findMovedPicture, portalPictureUri } from "./wallpapers";

/** Storage key and options of each setting. The first option is the default. */
export const choices = {
  themeMode: { key: "theme_mode", options: ["system", "light", "dark"] },
  screenVisualStyle: { key: "screen_visual_style_v1", options: ["saffron", "classic"] },
  chatBubbleStyle: { key: "chat_bubble_style", options: ["soft", "balanced", "airy"] },
  assistantType: { key: "assistant_type", options: ["suvrin2", "suvrin", "smiley"] },
  portalIconStyle: { key: "portal_icon_style", options: ["solid", "selvara", "premium3d", "minimal"] },
  performanceMode: {
    key: "performance_mode_v1",
    options:
      Platform.OS === "android"
        ? ["adaptive", "high_quality", "battery_saver"]
        : ["high_quality", "adaptive", "battery_saver"],
  },
} as const;

export const autoMagicKey = "auto_magic_enabled";
export const autoDegradeKey = "android_auto_degrade_v1";

/**
 * The union of each setting's options, so a new option in `choices` is accepted by the setters
 * too. This relies on `as const`; without it every option would be typed as a plain string.
 */
export type Choices = { [Name in keyof typeof choices]: (typeof choices)[Name]["options"][number] };
export type PerformanceMode = Choices["performanceMode"];

/** Whether the app has reduced its effects automatically because the phone is too slow. */
export interface RuntimePerformanceState {
  isAutoDegraded: boolean;
  /**
   * Loading restores only the flag, so after a restart this is "render" if the flag is set, and
   * absent otherwise.
   */
  reason?: string;
}

/** The settings stored on the device. */
export interface StoredSettings extends Choices {
  isAutoMagicEnabled: boolean;
  runtimePerformanceState: RuntimePerformanceState;
  portal: Background;
  chat: Background;
}

/**
 * These are the names that `readSettings` expects. In the storage they are followed by the user's
 * id, as in "chat_background@7".
 */
export const backgroundKeys = {
  portal: {
    value: "portal_background",
    type: "portal_background_type",
    slides: "wallpaper_slides",
    isSlideshowOn: "slideshow_enabled",
    interval: "slideshow_interval",
  },
  chat: {
    value: "chat_background",
    type: "chat_background_type",
    slides: "chat_wallpaper_slides",
    isSlideshowOn: "chat_slideshow_enabled",
    interval: "chat_slideshow_interval",
  },
};

/**
 * The portal's slideshow is on by default, so its first slide covers this picture until the
 * slideshow is turned off.
 */
export const firstBackgrounds = {
  portal: createBackground(portalPictureUri, "image", true),
  chat: createBackground("#F2EFE6", "color", false),
};

/** Option names in earlier versions. */
const renamed: Record<string, string> = { nanobanano: "suvrin2", default: "minimal", colored: "solid" };

/** Stored values by key. */
export type Texts = Map<string, string | null>;

/** Invalid values are replaced with the defaults. */
export function readSettings(texts: Texts): StoredSettings {
  const choose = <Option extends string>({ key, options }: { key: string; options: readonly Option[] }) => {
    const text = texts.get(key) ?? "";
    // Old names are translated for every setting, but the result must still be one of its own
    // options. "colored" becomes "solid" for the portal icons, whereas "default" as a theme
    // becomes "minimal", which isn't a theme, so "system" is used. A missing text matches nothing
    // and gives the first option.
    return options.find((option) => option === (renamed[text] ?? text)) ?? (options[0] as Option);
  };
  const isAutoDegraded = texts.get(autoDegradeKey) === "true";
  return {
    themeMode: choose(choices.themeMode),
    screenVisualStyle: choose(choices.screenVisualStyle),
    chatBubbleStyle: choose(choices.chatBubbleStyle),
    assistantType: choose(choices.assistantType),
    portalIconStyle: choose(choices.portalIconStyle),
    performanceMode: choose(choices.performanceMode),
    isAutoMagicEnabled: readFlag(texts.get(autoMagicKey)) ?? true,
    runtimePerformanceState: isAutoDegraded ? { isAutoDegraded, reason: "render" } : { isAutoDegraded },
    portal: readBackground(texts, "portal"),
    chat: readBackground(texts, "chat"),
  };
}

function readBackground(texts: Texts, place: keyof typeof backgroundKeys): Background {
  const first = firstBackgrounds[place];
  const keys = backgroundKeys[place];
  const value = texts.get(keys.value);
  const type = texts.get(keys.type);
  const slides = readJson(texts.get(keys.slides));
  // The text "60" in quotes parses to a string and is rejected below, as is 0, which would leave
  // the slideshow's timer without a pause. Both give the default of 30 seconds.
  const interval = readJson(texts.get(keys.interval));
  // Entries that aren't strings are dropped. "[null, 5]" leaves nothing, so the default slides are
  // used and the list is never empty.
  const addresses = Array.isArray(slides) ? slides.filter((slide) => typeof slide === "string") : [];
  // The defaults also supply `slide: 0`, which is valid for a list of any length. Duplicate slides
  // are removed after their URLs are updated, because two old URLs can lead to the same current
  // one.
  return {
    ...first,
    value: value && value !== "undefined" && value !== "null" ? findMovedPicture(value) : first.value,
    type: isBackgroundType(type) ? type : first.type,
    isSlideshowOn: readFlag(texts.get(keys.isSlideshowOn)) ?? first.isSlideshowOn,
    slides: addresses.length > 0 ? [...new Set(addresses.map(findMovedPicture))] : first.slides,
    interval: typeof interval === "number" && interval > 0 ? interval : first.interval,
  };
}

function isBackgroundType(text: unknown): text is BackgroundType {
  return text === "color" || text === "gradient" || text === "image";
}

/**
 * Returns undefined instead of false for anything but a boolean, so that the caller's own default
 * applies: true for auto magic, false for the chat slideshow.
 */
function readFlag(text: string | null | undefined): boolean | undefined {
  const value = readJson(text);
  return typeof value === "boolean" ? value : undefined;
}

function readJson(text: string | null | undefined): unknown {
  try {
    // A missing text gives null and a malformed one undefined; the callers treat both as unusable.
    return JSON.parse(text ?? "null");
  } catch {
    return undefined;
  }
}
