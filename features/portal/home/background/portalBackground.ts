import type { BackgroundType } from "core/settings/backgrounds";

/** The background in force: while the slideshow runs, its present slide. */
export function deriveEffectivePortalBackground(
  type: BackgroundType,
  background: string,
  activeWallpaper: string,
  isSlideshowEnabled: boolean,
): { effectiveBackground: string; effectiveBackgroundType: BackgroundType } {
  return isSlideshowEnabled
    ? { effectiveBackground: activeWallpaper, effectiveBackgroundType: "image" }
    : { effectiveBackground: background, effectiveBackgroundType: type };
}
