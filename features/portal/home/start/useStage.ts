import { useEffect, useState } from "react";
import { Platform } from "react-native";

/** What the portal renders: only its background, its pages without costly effects, or everything. */
type Stage = "shell" | "light" | "full";

/**
 * Renders the portal in stages on Android, each when the device is idle after the previous one. Other platforms render
 * everything at once.
 */
export function useStage(isBooting: boolean): Stage {
  const isAndroid = Platform.OS === "android";
  const [stage, setStage] = useState<Stage>(isAndroid ? "shell" : "full");
  if (isAndroid && isBooting && stage !== "shell") setStage("shell");

  useEffect(() => {
    if (stage === "full" || isBooting) return;
    return stage === "shell" ? whenIdle(0, () => setStage("light")) : whenIdle(350, () => setStage("full"));
  }, [stage, isBooting]);
  return stage;
}

/** Calls `goOn` once the JS thread is idle and the pause has passed. Returns a cancel function. */
function whenIdle(pause: number, goOn: () => void): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const idle = requestIdleCallback(() => {
    timer = setTimeout(goOn, pause);
  });
  return () => {
    cancelIdleCallback(idle);
    clearTimeout(timer);
  };
}
