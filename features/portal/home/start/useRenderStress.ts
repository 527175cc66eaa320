import { useIsInFront } from "core/frame/useIsInFront";
import { settingChanges } from "core/settings/changes";
import { useSetting } from "core/settings/useSetting";
import { useEffect } from "react";
import { Platform } from "react-native";
import { watchRenderStress } from "./watchRenderStress";

/** Lowers the effects of an Android phone that the portal is too much for. */
export function useRenderStress(): void {
  const performanceMode = useSetting("performanceMode");
  const isWatched = useIsInFront() && performanceMode === "adaptive" && Platform.OS === "android";
  useEffect(() => {
    if (isWatched) return watchRenderStress(() => settingChanges.reportRuntimeStress("render"));
  }, [isWatched]);
}
