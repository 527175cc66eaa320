import { contactService, type PushTokenRegistration } from "core/directory/contactService";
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

/** An iPhone's second token, which it tells at every start. */
let callToken = "";

/** Lets the server's pushes for the signed-in person reach this device, if it has a token already. */
export async function registerPushToken(): Promise<void> {
  try {
    const token = await readPushToken();
    if (token) await registerDevice(token);
    if (callToken) await registerDevice(callToken, "voip");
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

/** Lets calls ring on an iPhone that is locked, or where the app is closed. */
export async function registerForCalls(token: string): Promise<void> {
  callToken = token;
  await registerDevice(token, "voip").catch((error) =>
    log.failure("[UserContext] Failed to register for calls:", error),
  );
}

export async function registerDevice(
  token: string,
  provider: PushTokenRegistration["provider"] = "fcm",
): Promise<void> {
  await waitForFarewell();
  const deviceId = await getDeviceId();
  const platform = Platform.OS;
  await contactService.registerPushToken({ token, provider, platform, deviceId, appVersion });
}
