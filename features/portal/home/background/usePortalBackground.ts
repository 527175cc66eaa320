/*
 * Derives the portal's background from settings and theme, and repairs the settings when a picture
 * can't be loaded. Only the classic branch can show pictures, so it alone passes an error handler.
 */
import { useVisualPolicy } from "core/frame/useVisualPolicy";
import { settingChanges } from "core/settings/changes";
import { settings } from "core/settings/settings";
import { useBackground, useSetting } from "core/settings/useSetting";
import { useTheme } from "core/ui/useTheme";
import { useState } from "react";
import type { PortalBackground } from "./PortalBackgroundLayer";

/** Background of the portal: in the classic style the user's own one, otherwise the theme's. */
export function usePortalBackground(): PortalBackground {
  const { dark, colors } = useTheme();
  const { type, value } = useBackground("portal");
  const { isSlideshowOn } = useSetting("portal");
  const isClassic = useSetting("screenVisualStyle") === "classic";
  const { crossfadeDurationMs } = useVisualPolicy();
  // Remembers the addresses that have already failed. It is kept in state to survive renders, but
  // changed in place, as nothing shown depends on it.
  const [handled] = useState(() => new Set<string>());
  const fallbackColor = colors.background;
  if (isClassic)
    return {
      type,
      background: value,
      isSlide: isSlideshowOn,
      fallbackColor,
      overlayColor: "rgba(0,0,0,0.25)",
      crossfadeDurationMs,
      // A picture may report its failure repeatedly, yet the settings are changed once per
      // address.
      onBackgroundLoadError: (address) => {
        if (!handled.has(address)) replaceBroken(address);
        handled.add(address);
      },
    };
  if (dark) return { type: "color", background: fallbackColor, fallbackColor };
  return { type: "gradient", background: "#F5E7CA|#E7CF9D", fallbackColor };
}

/** Removes a broken slide from the slideshow, or replaces a broken fixed picture by the first slide. */
function replaceBroken(address: string): void {
  // Read at the moment of the failure, not during rendering, so that slides removed by an earlier
  // failure are no longer offered as a replacement.
  const { slides, isSlideshowOn, value } = settings.get().portal;
  const [firstSlide] = slides;
  if (slides.includes(address)) void settingChanges.removeWallpaperSlide(address);
  else if (!isSlideshowOn && address === value && firstSlide)
    void settingChanges.setPortalBackground(firstSlide, "image");
}
