import { useSetting } from "core/settings/useSetting";
import { type AndroidVisualPolicy, getAndroidVisualPolicy } from "./performance";

/** Which costly effects may be drawn now. */
export function useVisualPolicy(): AndroidVisualPolicy {
  const mode = useSetting("performanceMode");
  return getAndroidVisualPolicy(mode, useSetting("runtimePerformanceState"));
}
