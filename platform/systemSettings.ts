import { Linking } from "react-native";

/** Opens the app's page in the system settings. Undefined in browsers. */
export const openSystemSettings: (() => Promise<void>) | undefined = () => Linking.openSettings();
