import { contactService, type PushTokenRegistration } from "core/directory/contactService";
import { log } from "core/log";
import { isPresent } from "core/storage/bothStores";
import { asyncStore } from "platform/asyncStore";
import { appVersion, getDeviceId } from "platform/device";
import { Platform } from "react-native";
import { retryServerSignOuts, waitForServerSignOut } from "./serverSignOut";
import { getSession } from "./session";
import { getSessionNumber } from "./tokens";

async function readPushToken(): Promise<string | undefined> {
  const token = await asyncStore.getItem("pushToken");
  return isPresent(token) ? token : undefined;
}

/** Second push token of iPhones, for calls. The system provides it at each start. */
let callToken = "";

/** Registrations on the server, finished or running, by session and token. */
const registrations = new Map<string, Promise<void>>();

/**
 * Retries failed sign-outs, and registers the push tokens of the current user if necessary. Until that succeeds, the
 * device would get the previous user's notifications.
 */
export async function syncPushToken(): Promise<void> {
  try {
    // A late sign-out may have unregistered the current user's token.
    if (await retryServerSignOuts()) registrations.clear();
    if (!getSession().user) return;
    const token = await readPushToken();
    if (token) await registerDevice(token);
    if (callToken) await registerDevice(callToken, "voip");
  } catch (error) {
    log.failure("[UserContext] Failed to register push token:", error);
  }
}

/** Registers an iPhone for calls that ring while it is locked or the app is closed. */
export async function registerForCalls(token: string): Promise<void> {
  callToken = token;
  await registerDevice(token, "voip").catch((error) =>
    log.failure("[UserContext] Failed to register for calls:", error),
  );
}

/** Registers each token once in a session. */
export async function registerDevice(
  token: string,
  provider: PushTokenRegistration["provider"] = "fcm",
): Promise<void> {
  await waitForServerSignOut();
  const deviceId = await getDeviceId();
  const platform = Platform.OS;
  const name = `${getSessionNumber()} ${token}`;
  const registration =
    registrations.get(name) ??
    contactService.registerPushToken({ token, provider, platform, deviceId, appVersion });
  registrations.set(name, registration);
  try {
    await registration;
  } catch (error) {
    registrations.delete(name);
    throw error;
  }
}
