import { Linking } from "react-native";
import type { OpeningLink } from "./links.types";

/** Opens a URL with the app that the system chooses. */
export async function openLink(address: string): Promise<void> {
  await Linking.openURL(address);
}

/** For a URL that isn't known yet. */
export const beginLink = (): OpeningLink => ({ finish: openLink, cancel() {} });

/** The deep link that started the app, or "". */
export async function getStartAddress(): Promise<string> {
  return (await Linking.getInitialURL()) ?? "";
}

/**
 * Called for each deep link while the app is running. The listener returns whether it was waiting for it. Returns an
 * unsubscribe function.
 */
export function watchAddresses(listener: (address: string) => boolean): () => void {
  const subscription = Linking.addEventListener("url", ({ url }) => listener(url));
  return () => subscription.remove();
}
