import { contactService } from "core/directory/contactService";
import { log } from "core/log";
import { isPresent } from "core/storage/bothStores";
import { asyncStore } from "platform/asyncStore";
import { appVersion, getDeviceId } from "platform/device";
import { Platform } from "react-native";

async function readPushToken(): Promise<string | undefined> {
  const token = await asyncStore.getItem("pushToken");
  return isPresent(token) ? token : undefined;
}

/** Lets the server's pushes for the signed-in person reach this device. */
export async function registerPushToken(): Promise<void> {
  try {
    const token = await readPushToken();
    if (!token) return;
    const deviceId = await getDeviceId();
    await contactService.registerPushToken({
      token,
      provider: "fcm",
      platform: Platform.OS,
      deviceId,
      appVersion,
    });
  } catch (error) {
    log.failure("[UserContext] Failed to register push token:", error);
  }
}

export async function unregisterPushToken(): Promise<void> {
  const token = await readPushToken();
  const deviceId = (await getDeviceId().catch(() => "")) || undefined;
  if (token || deviceId) await contactService.unregisterPushToken({ token, deviceId });
}
