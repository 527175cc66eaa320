import { useIsInFront } from "core/frame/useIsInFront";
import { useSettings } from "core/settings/SettingsProvider";
import { useEffect } from "react";
import { Platform } from "react-native";
import { watchRenderStress } from "./watchRenderStress";

/** Lowers the effects of an Android phone that the portal is too much for. */
export function useRenderStress(): void {
  const { performanceMode, reportRuntimeStress } = useSettings();
  const isWatched = useIsInFront() && performanceMode === "adaptive" && Platform.OS === "android";
  useEffect(() => {
    if (isWatched) return watchRenderStress(() => reportRuntimeStress("render"));
  }, [isWatched, reportRuntimeStress]);
}
