import { BackHandler } from "react-native";

/** Android's own way back, for whoever asked for it last. */
export function watchSystemBack(onBack: () => unknown): () => void {
  const watching = BackHandler.addEventListener("hardwareBackPress", () => {
    onBack();
    return true;
  });
  return () => watching.remove();
}
