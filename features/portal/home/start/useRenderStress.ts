/*
 * Runs `watchRenderStress` only while it is wanted and passes its reports on to the settings.
 */
import { useIsAppActive } from "core/frame/useIsAppActive";
import { settingChanges } from "core/settings/changes";
import { useSetting } from "core/settings/useSetting";
import { useEffect } from "react";
import { Platform } from "react-native";
import { watchRenderStress } from "./watchRenderStress";

/** Reduces visual effects on an Android phone that can't render the portal smoothly. */
export function useRenderStress(): void {
  const performanceMode = useSetting("performanceMode");
  const isWatched = useIsAppActive() && performanceMode === "adaptive" && Platform.OS === "android";
  useEffect(() => {
    // Returns the watch's cleanup to the effect, so the timer stops as soon as one of the three
    // conditions ends.
    if (isWatched) return watchRenderStress(() => settingChanges.reportRuntimeStress("render"));
  }, [isWatched]);
}
