import { fontStack } from "platform/fonts";
import { Platform } from "react-native";

/** The face in which this device sets books. */
export const serif = Platform.OS === "android" ? "serif" : fontStack("Georgia");
