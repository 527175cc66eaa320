import { contactService } from "core/directory/contactService";
import { log } from "core/log";
import { readFromEither } from "core/storage/bothStores";
import { getDeviceId } from "platform/device";
import { getAccessToken, logoutAuthSession } from "./tokens";

let farewell: Promise<unknown> = Promise.resolve();

/** Ends with the requests of past sign-outs: they would take the pushes of whoever has signed in since. */
export const waitForFarewell = (): Promise<unknown> => farewell;

/**
 * Tells the server that this device's session ends, however long that takes. The tokens are read before this returns:
 * they can be forgotten at once.
 */
export function sayFarewell(): void {
  const note = (what: string) => (error: unknown) => log.failure(`[UserContext] Failed to ${what}:`, error);
  farewell = Promise.all([
    farewell,
    unregisterPushToken().catch(note("unregister push token on logout")),
    logoutAuthSession().catch(note("sync logout session")),
  ]);
}

async function unregisterPushToken(): Promise<void> {
  const [accessToken, token, deviceId] = await Promise.all([
    getAccessToken(),
    readFromEither("pushToken"),
    getDeviceId().catch(() => ""),
  ]);
  if (!accessToken || !(token || deviceId)) return;
  await contactService.unregisterPushToken({ token, deviceId: deviceId || undefined }, accessToken);
}
