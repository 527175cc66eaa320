import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { navigationRef, open } from "core/navigation/open";
import { readStoredUserId } from "core/session/whoIsHere";
import { emitSupportUpdate } from "core/support/supportUpdates";
import { openPushKit } from "platform/pushes";
import type { PushKit } from "platform/pushes.types";
import type { Notice } from "./notificationList";
import { getNotificationRoute } from "./notificationRoute";
import { keepForLater } from "./pendingNotifications";
import { logPushTelemetry, type PushData, type PushPayload, parseNumericId, safeParseParams } from "./push";
import { registerDevice, registerNewToken, requestPermission } from "./pushRegistration";

/** `isListed`: somebody tapped it in the app's own list, where it may be old. */
type CallHandler = (data: PushData, isListed: boolean) => void;

let addNotice: ((notice: Notice) => void) | undefined;
let showIncomingCall: CallHandler | undefined;

/** Through this pushes enter the list in the app. */
export function setNotificationAdder(adder: (notice: Notice) => void): void {
  addNotice = adder;
}

/** Takes every call that a push announces, whether it arrives or is tapped. None while nobody is signed in. */
export function setIncomingCallPushHandler(handler?: CallHandler): void {
  showIncomingCall = handler;
}

let kit: PushKit | undefined;

/** The server may not have heard yet that somebody has left this device. Not every server says whom a push is for. */
const isForWhoeverIsHere = ({ data: { recipientId } = {} }: PushPayload) =>
  !recipientId || Number(recipientId) === readStoredUserId();

/** None on phones whose build has no push service: there the app does without, and says nothing. */
function getKit(): PushKit | undefined {
  kit ??= openPushKit(isForWhoeverIsHere);
  return kit;
}

/** Called before anything is drawn: a push can start the app without its screens. */
export function receivePushesInBackground(): void {
  try {
    const kit = getKit();
    if (kit) kit.onBackgroundMessage(notificationService.handleBackgroundMessage);
    else log.info("[Push] Firebase app is not ready yet; background handler skipped.");
  } catch (error) {
    log.failure("[Push] Background handler was not initialized:", error);
  }
}

export const notificationService = {
  /** Whether pushes may be shown. Asks the person if nobody has yet. */
  async requestUserPermission(): Promise<boolean> {
    const kit = getKit();
    return kit ? requestPermission(kit) : false;
  },

  /** Also tells the server how to reach this device. */
  async getFcmToken(): Promise<string | null> {
    const kit = getKit();
    return kit ? registerDevice(kit) : null;
  },

  /** While the app is in front. */
  onMessageReceived({ notification, data = {} }: PushPayload): void {
    log.info(`[NotificationService] Foreground message: ${describeForLog(data)}`);
    if (data.type === "voip_call") showIncomingCall?.(data, false);
    const usual = getUsualWords(data);
    addNotice?.({
      type: String(data.type || "general"),
      title: notification?.title || usual.title,
      body: notification?.body || usual.body,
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

  /** While it isn't, or isn't running at all. */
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

  /** Leads to what a tapped notification tells of. */
  handleNotificationAction(data?: PushData | null, isListed = false): void {
    if (!data) return;
    logPushTelemetry("notification_opened", { type: data.type, screen: data.screen });
    if (data.type === "voip_call" && showIncomingCall) {
      showIncomingCall({ ...safeParseParams(data.params), ...data }, isListed);
      return;
    }
    if (!navigationRef.isReady()) return;
    const route = getNotificationRoute(data);
    // The sender may name a screen that this version doesn't have.
    if (route && navigationRef.getRootState()?.routeNames.includes(route.name)) {
      open(route.name as "Wallet", route.params as never);
    }
  },

  /** Listens until the returned function is called. */
  setupListeners(): () => void {
    const kit = getKit();
    if (!kit) return () => {};
    const { onMessageReceived, handleNotificationAction } = notificationService;
    const stops = [
      kit.onMessage(onMessageReceived),
      kit.onOpened(({ data }) => handleNotificationAction(data)),
      kit.onNewToken(registerNewToken),
    ];
    kit.getFirstOpened().then(
      (push) => push && handleNotificationAction(push.data ?? {}),
      (error) => log.failure("[NotificationService] Failed to read the first notification:", error),
    );
    return () => {
      for (const stop of stops) stop();
    };
  },
};

/** What the list shows where the sender wrote no words. */
function getUsualWords({ type, status }: PushData): { title: string; body: string } {
  const { t } = getTranslation();
  if (type !== "video_circle_publish_result") return { title: t("notifications.untitled"), body: "" };
  const isPublished = String(status).toLowerCase() === "success";
  const key = isPublished ? "notifications.videoPublished" : "notifications.videoFailed";
  return { title: t(`${key}.title`), body: t(`${key}.body`) };
}

/** Names and texts are nobody's business but the receiver's. */
function describeForLog(data: PushData): string {
  const isPlain = (name: string) => name === "type" || name === "screen" || name.endsWith("Id");
  return JSON.stringify(Object.fromEntries(Object.entries(data).filter(([name]) => isPlain(name))));
}
