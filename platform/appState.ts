import { AppState } from "react-native";

/** The listener gets "active", "background" or "inactive". Returns an unsubscribe function. */
export function watchAppState(listener: (state: string) => void): () => void {
  const subscription = AppState.addEventListener("change", listener);
  return () => subscription.remove();
}

/** Also right after the start, if a push notification has started the app. */
export const isAppInBackground = (): boolean => AppState.currentState === "background";

export const isAppActive = (): boolean => AppState.currentState === "active";
