import { contactService } from "core/directory/contactService";
import { log } from "core/log";
import { isPresent } from "core/storage/bothStores";
import { asyncStore } from "platform/asyncStore";
import { appVersion, getDeviceId } from "platform/device";
import { Platform } from "react-native";
import { repeatFarewells, waitForFarewell } from "./farewell";
import { getSession } from "./session";

async function readPushToken(): Promise<string | undefined> {
  const token = await asyncStore.getItem("pushToken");
  return isPresent(token) ? token : undefined;
}

/** Lets the server's pushes for the signed-in person reach this device, if it has a token already. */
export async function registerPushToken(): Promise<void> {
  try {
    const token = await readPushToken();
    if (token) await registerDevice(token);
  } catch (error) {
    log.failure("[UserContext] Failed to register push token:", error);
  }
}

/**
 * Tells the server of past sign-outs that it hasn't heard of. That may take the pushes of whoever is signed in by now, so
 * they register again.
 */
export async function catchUpOnFarewells(): Promise<void> {
  const isNews = await repeatFarewells().catch((error) => log.failure("Farewells can't be read:", error));
  if (isNews && getSession().user) await registerPushToken();
}

export async function registerDevice(token: string): Promise<void> {
  await waitForFarewell();
  const deviceId = await getDeviceId();
  const platform = Platform.OS;
  await contactService.registerPushToken({ token, provider: "fcm", platform, deviceId, appVersion });
}
