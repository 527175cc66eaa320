import { useSetting } from "core/settings/useSetting";
import { type AndroidVisualPolicy, getAndroidVisualPolicy } from "./performance";

/** Which expensive effects may be drawn at the moment. */
export function useVisualPolicy(): AndroidVisualPolicy {
  const mode = useSetting("performanceMode");
  return getAndroidVisualPolicy(mode, useSetting("runtimePerformanceState"));
}
