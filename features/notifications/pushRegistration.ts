import { log } from "core/log";
import { registerDevice as tellServer } from "core/session/pushToken";
import { askForNotifications, serializeAndroidPermissionRequest } from "platform/androidPermissions";
import { asyncStore } from "platform/asyncStore";
import { appVersion, getDeviceId } from "platform/device";
import type { PushKit } from "platform/pushes.types";
import { Platform } from "react-native";
import { logPushTelemetry } from "./push";

/** Whether pushes may be shown. Asks the person if nobody has yet. */
export function requestPermission(kit: PushKit): Promise<boolean> {
  return serializeAndroidPermissionRequest(async () => {
    const result = await askForNotifications();
    const isAllowed = result === undefined || result === "granted";
    if (result) logPushTelemetry("android_post_notifications_permission", { granted: isAllowed, result });
    if (!isAllowed) {
      const authStatus = "android_post_notifications_denied";
      logPushTelemetry("permission_status", { enabled: false, authStatus });
      return false;
    }
    const { isGranted, status } = await kit.requestPermission();
    logPushTelemetry("permission_status", { enabled: isGranted, authStatus: status });
    return isGranted;
  });
}

/** Gets this device's push token and tells the server. None where the device can't receive pushes. */
export async function registerDevice(kit: PushKit): Promise<string | null> {
  try {
    if (Platform.OS === "ios" && !(await waitForAppleToken(kit))) {
      skip("apns_token_unavailable", noAppleToken);
      return null;
    }
    const token = await kit.getToken();
    if (token) await keepToken(token);
    return token || null;
  } catch (error) {
    explainFailure(error);
    return null;
  }
}

/** The token can change at any time. */
export async function registerNewToken(token: string): Promise<void> {
  if (!token) return;
  logPushTelemetry("token_refreshed", { platform: Platform.OS });
  try {
    await keepToken(token);
  } catch (error) {
    log.failure("[NotificationService] Failed to register refreshed token:", error);
    logPushTelemetry("token_register_error", { reason: "refresh_register_failed" });
  }
}

/** The session takes it from the store for every later sign-in, and at the sign-out. */
async function keepToken(token: string): Promise<void> {
  await asyncStore.setItem("pushToken", token);
  await tellServer(token);
  const hasDeviceId = (await getDeviceId()) !== "";
  logPushTelemetry("token_registered", { platform: Platform.OS, hasDeviceId, appVersion });
}

/** Apple answers a moment after the start. */
async function waitForAppleToken(kit: PushKit): Promise<boolean> {
  let token = await kit.getAppleToken();
  for (let tries = 1; tries < 4 && !token; tries++) {
    await new Promise((resolve) => setTimeout(resolve, 350));
    token = await kit.getAppleToken();
  }
  logPushTelemetry("apns_token_state", { hasToken: Boolean(token) });
  return Boolean(token);
}

const noAppleToken =
  "[NotificationService] APNS token unavailable on iOS; skipping FCM token request. Check push capability/profile if this persists.";
const noEntitlement =
  "[NotificationService] FCM token unavailable: missing aps-environment entitlement in current iOS signing profile.";
const warned = new Set<string>();

/** What is wrong with a build stays wrong: one warning is enough. */
function skip(reason: string, warning?: string): void {
  if (warning && !warned.has(warning)) log.warn(warning);
  if (warning) warned.add(warning);
  logPushTelemetry("token_register_skipped", { reason });
}

/** An iPhone build without the right to receive pushes, or a simulator, is no failure. */
function explainFailure(error: unknown): void {
  const words =
    Platform.OS === "ios" ? String(error instanceof Error ? error.message : error).toLowerCase() : "";
  const says = (...parts: string[]) => parts.every((part) => words.includes(part));
  if (says("aps-environment") || says("messaging/unknown", "authorization")) {
    skip("missing_aps_environment", noEntitlement);
  } else if (says("messaging/unregistered") || says("registerdeviceforremotemessages")) {
    skip("messaging_unregistered");
  } else {
    log.failure("[NotificationService] Failed to get FCM token:", error);
    logPushTelemetry("token_register_error", { reason: "get_token_failed" });
  }
}
