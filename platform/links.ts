import { Linking } from "react-native";

/** Hands an address to the system, which picks the app that opens it. */
export async function openLink(address: string): Promise<void> {
  await Linking.openURL(address);
}

/** The address with which the system started the app, or "" when a person did. */
export async function getStartAddress(): Promise<string> {
  return (await Linking.getInitialURL()) ?? "";
}

/** Tells of every address that the system gives to the running app. */
export function watchAddresses(listener: (address: string) => void): () => void {
  const subscription = Linking.addEventListener("url", ({ url }) => listener(url));
  return () => subscription.remove();
}
