import { log } from "core/log";
import { registerDevice as tellServer } from "core/session/pushToken";
import { askForNotifications, serializeAndroidPermissionRequest } from "platform/androidPermissions";
import { asyncStore } from "platform/asyncStore";
import { appVersion, getDeviceId } from "platform/device";
import type { PushModule } from "platform/pushes.types";
import { Platform } from "react-native";
import { logPushTelemetry } from "./push";

/** Returns whether pushes may be shown. Asks the user the first time. */
export function requestPermission(pushModule: PushModule): Promise<boolean> {
  return serializeAndroidPermissionRequest(async () => {
    const result = await askForNotifications();
    const isAllowed = result === undefined || result === "granted";
    if (result) logPushTelemetry("android_post_notifications_permission", { granted: isAllowed, result });
    if (!isAllowed) {
      const authStatus = "android_post_notifications_denied";
      logPushTelemetry("permission_status", { enabled: false, authStatus });
      return false;
    }
    const { isGranted, status } = await pushModule.requestPermission();
    logPushTelemetry("permission_status", { enabled: isGranted, authStatus: status });
    return isGranted;
  });
}

/** Registers this device's push token on the server. Returns null if it can't receive pushes. */
export async function registerDevice(pushModule: PushModule): Promise<string | null> {
  try {
    if (Platform.OS === "ios" && !(await waitForAppleToken(pushModule))) {
      skip("apns_token_unavailable", noAppleToken);
      return null;
    }
    const token = await pushModule.getToken();
    if (token) await keepToken(token);
    return token || null;
  } catch (error) {
    explainFailure(error);
    return null;
  }
}

/** Called when the system replaces the token, which can happen at any time. */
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

/** Stored, as the session sends it at every later sign-in and at the sign-out. */
async function keepToken(token: string): Promise<void> {
  await asyncStore.setItem("pushToken", token);
  await tellServer(token);
  const hasDeviceId = (await getDeviceId()) !== "";
  logPushTelemetry("token_registered", { platform: Platform.OS, hasDeviceId, appVersion });
}

/** Apple's token arrives a moment after the start. */
async function waitForAppleToken(pushModule: PushModule): Promise<boolean> {
  let token = await pushModule.getAppleToken();
  for (let tries = 1; tries < 4 && !token; tries++) {
    await new Promise((resolve) => setTimeout(resolve, 350));
    token = await pushModule.getAppleToken();
  }
  logPushTelemetry("apns_token_state", { hasToken: Boolean(token) });
  return Boolean(token);
}

const noAppleToken =
  "[NotificationService] APNS token unavailable on iOS; skipping FCM token request. Check push capability/profile if this persists.";
const noEntitlement =
  "[NotificationService] FCM token unavailable: missing aps-environment entitlement in current iOS signing profile.";
const warned = new Set<string>();

/** Logs each warning once, as the build's configuration doesn't change. */
function skip(reason: string, warning?: string): void {
  if (warning && !warned.has(warning)) log.warn(warning);
  if (warning) warned.add(warning);
  logPushTelemetry("token_register_skipped", { reason });
}

/** On iOS, a simulator or a build without the entitlement for pushes isn't a failure. */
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
