import { BackHandler } from "react-native";

/** Handles Android's back button. The listener added last has priority. Returns an unsubscribe function. */
export function watchSystemBack(onBack: () => unknown): () => void {
  const watching = BackHandler.addEventListener("hardwareBackPress", () => {
    onBack();
    return true;
  });
  return () => watching.remove();
}
