/*
 * Reads the app's version and the device's model and id from native modules. Values that are
 * unavailable become empty strings, so callers needn't handle null.
 */
import * as Application from "expo-application";
import { modelName } from "expo-device";
import { Platform } from "react-native";

export const appVersion = Application.nativeApplicationVersion ?? "";
export const buildNumber = Application.nativeBuildVersion ?? "";
export const deviceModel = modelName ?? "";

/** Doesn't change until the app is reinstalled. */
export async function getDeviceId(): Promise<string> {
  if (Platform.OS === "android") return Application.getAndroidId();
  return (await Application.getIosIdForVendorAsync()) ?? "";
}
