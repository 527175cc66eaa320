import { Linking } from "react-native";

/** Opens the page on which the system keeps what this app may do. Browsers have none. */
export const openSystemSettings: (() => Promise<void>) | undefined = () => Linking.openSettings();
