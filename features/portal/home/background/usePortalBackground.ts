import { useVisualPolicy } from "core/frame/useVisualPolicy";
import { useSettings } from "core/settings/SettingsProvider";
import { useState } from "react";
import type { PortalBackground } from "./PortalBackgroundLayer";

/** What lies behind the portal: in the classic style the person's own background, else the house's. */
export function usePortalBackground(): PortalBackground {
  const settings = useSettings();
  const { crossfadeDurationMs } = useVisualPolicy();
  const onBackgroundLoadError = useBrokenWallpapers();
  const fallbackColor = settings.theme.background;
  if (settings.screenVisualStyle === "classic")
    return {
      type: settings.portalBackgroundType,
      background: settings.activeWallpaper,
      isSlide: settings.isSlideshowEnabled,
      fallbackColor,
      overlayColor: "rgba(0,0,0,0.25)",
      crossfadeDurationMs,
      onBackgroundLoadError,
    };
  if (settings.isDarkMode) return { type: "color", background: fallbackColor, fallbackColor };
  return { type: "gradient", background: "#F5E7CA|#E7CF9D", fallbackColor };
}

/** A slide that can't be shown leaves the slideshow; a fixed picture gives way to the first slide. */
function useBrokenWallpapers(): (address: string) => void {
  const { wallpaperSlides, portalBackground, isSlideshowEnabled, ...settings } = useSettings();
  const [handled] = useState(() => new Set<string>());
  return (address) => {
    if (handled.has(address)) return;
    handled.add(address);
    const [firstSlide] = wallpaperSlides;
    if (wallpaperSlides.includes(address)) void settings.removeWallpaperSlide(address);
    else if (!isSlideshowEnabled && address === portalBackground && firstSlide)
      void settings.setPortalBackground(firstSlide, "image");
  };
}
