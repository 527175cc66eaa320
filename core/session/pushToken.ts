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

/** Tokens already registered with the server in this session. */
const registered = new Set<string>();
const nameOf = (token: string) => `${getSessionNumber()} ${token}`;

/**
 * Retries failed sign-outs, and registers the push tokens of the current user if necessary. Until that succeeds, the
 * device would get the previous user's notifications.
 */
export async function syncPushToken(): Promise<void> {
  try {
    // A late sign-out may have unregistered the current user's token.
    if (await retryServerSignOuts()) registered.clear();
    if (!getSession().user) return;
    const token = await readPushToken();
    if (token && !registered.has(nameOf(token))) await registerDevice(token);
    if (callToken && !registered.has(nameOf(callToken))) await registerDevice(callToken, "voip");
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

export async function registerDevice(
  token: string,
  provider: PushTokenRegistration["provider"] = "fcm",
): Promise<void> {
  await waitForServerSignOut();
  const deviceId = await getDeviceId();
  const platform = Platform.OS;
  const name = nameOf(token);
  await contactService.registerPushToken({ token, provider, platform, deviceId, appVersion });
  registered.add(name);
}
