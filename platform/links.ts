import { Linking } from "react-native";
import type { OpeningLink } from "./links.types";

/** Hands an address to the system, which picks the app that opens it. */
export async function openLink(address: string): Promise<void> {
  await Linking.openURL(address);
}

/** For an address that is still on its way. */
export const beginLink = (): OpeningLink => ({ finish: openLink, cancel() {} });

/** The address with which the system started the app, or "" when a person did. */
export async function getStartAddress(): Promise<string> {
  return (await Linking.getInitialURL()) ?? "";
}

/** Tells of every address that the system gives to the running app. The listener says whether it was waiting for it. */
export function watchAddresses(listener: (address: string) => boolean): () => void {
  const subscription = Linking.addEventListener("url", ({ url }) => listener(url));
  return () => subscription.remove();
}
