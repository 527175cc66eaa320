import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { navigationRef, open } from "core/navigation/open";
import { readStoredUserId } from "core/session/storedAccount";
import { emitSupportUpdate } from "core/support/supportUpdates";
import { openPushModule } from "platform/pushes";
import type { PushModule } from "platform/pushes.types";
import type { Notice } from "./notificationList";
import { getNotificationRoute } from "./notificationRoute";
import { keepForLater } from "./pendingNotifications";
import { logPushTelemetry, type PushData, type PushPayload, parseNumericId, safeParseParams } from "./push";
import { registerDevice, registerNewToken, requestPermission } from "./pushRegistration";

/** `isListed`: tapped in the app's own list, where the call may be over. */
type CallHandler = (data: PushData, isListed: boolean) => void;

let addNotice: ((notice: Notice) => void) | undefined;
let showIncomingCall: CallHandler | undefined;

/** Sets the callback that adds pushes to the app's list. */
export function setNotificationAdder(adder: (notice: Notice) => void): void {
  addNotice = adder;
}

/** Sets the handler for calls in pushes, both received and tapped. Undefined while signed out. */
export function setIncomingCallPushHandler(handler?: CallHandler): void {
  showIncomingCall = handler;
}

let pushModule: PushModule | undefined;

/** The server may not know yet about a sign-out on this device. Some servers don't name the recipient. */
const isForCurrentUser = ({ data: { recipientId } = {} }: PushPayload) =>
  !recipientId || Number(recipientId) === readStoredUserId();

/** Returns undefined in builds without a push service. The app then works without pushes. */
function getPushModule(): PushModule | undefined {
  pushModule ??= openPushModule(isForCurrentUser);
  return pushModule;
}

/** Called before the first render, as a push can start the app without its screens. */
export function receivePushesInBackground(): void {
  try {
    const pushModule = getPushModule();
    if (pushModule) pushModule.onBackgroundMessage(notificationService.handleBackgroundMessage);
    else log.info("[Push] Firebase app is not ready yet; background handler skipped.");
  } catch (error) {
    log.failure("[Push] Background handler was not initialized:", error);
  }
}

export const notificationService = {
  /** Returns whether pushes may be shown. Asks the user the first time. */
  async requestUserPermission(): Promise<boolean> {
    const pushModule = getPushModule();
    return pushModule ? requestPermission(pushModule) : false;
  },

  /** Also registers the device on the server. */
  async getFcmToken(): Promise<string | null> {
    const pushModule = getPushModule();
    return pushModule ? registerDevice(pushModule) : null;
  },

  /** Called while the app is in the foreground. */
  onMessageReceived({ notification, data = {} }: PushPayload): void {
    log.info(`[NotificationService] Foreground message: ${describeForLog(data)}`);
    if (data.type === "voip_call") showIncomingCall?.(data, false);
    const defaults = getDefaultTexts(data);
    addNotice?.({
      type: String(data.type || "general"),
      title: notification?.title || defaults.title,
      body: notification?.body || defaults.body,
      data,
    });
    if (data.type === "support_update") {
      const { conversationId } = safeParseParams(data.params);
      emitSupportUpdate({
        conversationId: parseNumericId(data.conversationId, conversationId),
        source: "push",
      });
    }
  },

  /** Called while the app is in the background or not running. */
  async handleBackgroundMessage(push: PushPayload): Promise<void> {
    logPushTelemetry("notification_background_received", {
      type: push.data?.type,
      screen: push.data?.screen,
    });
    try {
      await keepForLater(push);
    } catch (error) {
      log.failure("[NotificationService] Failed to persist background notification:", error);
    }
  },

  /** Opens the screen of a tapped notification. */
  handleNotificationAction(data?: PushData | null, isListed = false): void {
    if (!data) return;
    logPushTelemetry("notification_opened", { type: data.type, screen: data.screen });
    if (data.type === "voip_call" && showIncomingCall) {
      showIncomingCall({ ...safeParseParams(data.params), ...data }, isListed);
      return;
    }
    if (!navigationRef.isReady()) return;
    const route = getNotificationRoute(data);
    // The push may name a screen that this version doesn't have.
    if (route && navigationRef.getRootState()?.routeNames.includes(route.name)) {
      open(route.name as "Wallet", route.params as never);
    }
  },

  /** Returns an unsubscribe function. */
  setupListeners(): () => void {
    const pushModule = getPushModule();
    if (!pushModule) return () => {};
    const { onMessageReceived, handleNotificationAction } = notificationService;
    const stops = [
      pushModule.onMessage(onMessageReceived),
      pushModule.onOpened(({ data }) => handleNotificationAction(data)),
      pushModule.onNewToken(registerNewToken),
    ];
    pushModule.getFirstOpened().then(
      (push) => push && handleNotificationAction(push.data ?? {}),
      (error) => log.failure("[NotificationService] Failed to read the first notification:", error),
    );
    return () => {
      for (const stop of stops) stop();
    };
  },
};

/** Default texts for pushes without any. */
function getDefaultTexts({ type, status }: PushData): { title: string; body: string } {
  const { t } = getTranslation();
  if (type !== "video_circle_publish_result") return { title: t("notifications.untitled"), body: "" };
  const isPublished = String(status).toLowerCase() === "success";
  const key = isPublished ? "notifications.videoPublished" : "notifications.videoFailed";
  return { title: t(`${key}.title`), body: t(`${key}.body`) };
}

/** Leaves out names and texts, which are private. */
function describeForLog(data: PushData): string {
  const isPlain = (name: string) => name === "type" || name === "screen" || name.endsWith("Id");
  return JSON.stringify(Object.fromEntries(Object.entries(data).filter(([name]) => isPlain(name))));
}
