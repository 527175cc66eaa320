import { AppState } from "react-native";

/** The listener gets "active", "background" or "inactive". Returns an unsubscribe function. */
export function watchAppState(listener: (state: string) => void): () => void {
  const subscription = AppState.addEventListener("change", listener);
  return () => subscription.remove();
}

export const isAppActive = (): boolean => AppState.currentState === "active";
