import { AppState } from "react-native";

/** Tells whether the app is "active", or left for another one ("background", "inactive"). */
export function watchAppState(listener: (state: string) => void): () => void {
  const subscription = AppState.addEventListener("change", listener);
  return () => subscription.remove();
}

export const isAppActive = (): boolean => AppState.currentState === "active";
