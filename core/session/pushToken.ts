import { contactService, type PushTokenRegistration } from "core/directory/contactService";
import { log } from "core/log";
import { isPresent } from "core/storage/bothStores";
import { asyncStore } from "platform/asyncStore";
import { appVersion, getDeviceId } from "platform/device";
import { Platform } from "react-native";
import { repeatFarewells, waitForFarewell } from "./farewell";
import { getSession } from "./session";
import { getSessionNumber } from "./tokens";

async function readPushToken(): Promise<string | undefined> {
  const token = await asyncStore.getItem("pushToken");
  return isPresent(token) ? token : undefined;
}

/** An iPhone's second token, which it tells at every start. */
let callToken = "";

/** The tokens that the server has registered for the present session. */
const registered = new Set<string>();
const nameOf = (token: string) => `${getSessionNumber()} ${token}`;

/**
 * Tells the server who has left this device, and to whom its pushes go now, as far as it hasn't heard of it: until then the
 * device shows the last person's messages.
 */
export async function informServer(): Promise<void> {
  try {
    // A farewell that comes late may take the pushes of whoever is here by now.
    if (await repeatFarewells()) registered.clear();
    if (!getSession().user) return;
    const token = await readPushToken();
    if (token && !registered.has(nameOf(token))) await registerDevice(token);
    if (callToken && !registered.has(nameOf(callToken))) await registerDevice(callToken, "voip");
  } catch (error) {
    log.failure("[UserContext] Failed to register push token:", error);
  }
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
  const name = nameOf(token);
  await contactService.registerPushToken({ token, provider, platform, deviceId, appVersion });
  registered.add(name);
}
