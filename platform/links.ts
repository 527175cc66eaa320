import { Linking } from "react-native";

/** Hands an address to the system, which picks the app that opens it. */
export async function openLink(address: string): Promise<void> {
  await Linking.openURL(address);
}
