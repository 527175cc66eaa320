/*
 * Connects the pure functions for backgrounds with the live settings and the storage. A setter
 * replaces the background in memory and then stores only the texts it affects. It does all its
 * reading and changing before the first await, so overlapping calls build on each other's result.
 */
import {
  addSlide,
  type Background,
  type BackgroundType,
  isFixed,
  removeSlide,
  showNextSlide,
  switchSlideshow,
} from "./backgrounds";
import { saveSettings } from "./loadAndSave";
import { settings } from "./settings";
import { backgroundKeys } from "./storedSettings";

/** Setters for the background of the portal or the chats. */
export function editBackground(place: "portal" | "chat") {
  const keys = backgroundKeys[place];
  const slideshow = place === "portal" ? "slideshow" : "chat slideshow";
  const get = () => settings.get()[place];
  // The settings are merged only at the top level, so this needs a complete background, not just
  // the changed fields.
  const change = (background: Background) => settings.change({ [place]: background });
  const fixedTexts = ({ value, type }: Background) => ({ [keys.value]: value, [keys.type]: type });
  const slideTexts = ({ slides }: Background) => ({ [keys.slides]: JSON.stringify(slides) });

  return {
    async setBackground(value: string, type: BackgroundType) {
      change({ ...get(), value, type });
      await saveSettings(fixedTexts(get()), `Failed to save ${place} background`);
    },
    async switchSlideshow(isOn: boolean) {
      change(switchSlideshow(get(), isOn));
      // Turning the slideshow on also replaces the fixed background in memory. Only the flag is
      // stored, so the earlier background returns after a restart.
      await saveSettings({ [keys.isSlideshowOn]: String(isOn) }, `Failed to save ${slideshow} setting`);
    },
    async setInterval(seconds: number) {
      change({ ...get(), interval: seconds });
      await saveSettings({ [keys.interval]: String(seconds) }, `Failed to save ${slideshow} interval`);
    },
    showNextSlide() {
      // The position isn't stored; a restart begins at slide 0 again.
      change(showNextSlide(get()));
    },
    async addSlide(uri: string) {
      if (get().slides.includes(uri)) return;
      change(addSlide(get(), uri));
      await saveSettings(slideTexts(get()), `Failed to save ${slideshow} pictures`);
    },
    async removeSlide(uri: string) {
      // Has to be checked before the removal, which replaces the fixed background.
      const wasFixed = isFixed(get(), uri);
      change(removeSlide(get(), uri));
      const texts = { ...slideTexts(get()), ...(wasFixed && fixedTexts(get())) };
      await saveSettings(texts, `Failed to save ${slideshow} pictures`);
    },
  };
}
