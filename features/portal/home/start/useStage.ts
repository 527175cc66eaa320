import { useEffect, useState } from "react";
import { Platform } from "react-native";

/** What the portal draws: only its ground, its pages without costly effects, or everything. */
type Stage = "shell" | "light" | "full";

/** Android phones draw the portal step by step, each when they are done with the one before. Others do it at once. */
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

/** Waits until nothing else is to be done, and then a while longer. */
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
