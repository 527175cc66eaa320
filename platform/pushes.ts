/*
 * Wraps Firebase messaging in the app's own push interface. The configuration is checked first,
 * and only then is the messaging package required. Incoming messages pass through `isMeant` on
 * every path, whether they arrive, are tapped or have started the app.
 */
import type { OpenPushModule, Push } from "./pushes.types";

/**
 * `typeof import` only yields types, so these lines don't load the packages.
 */
type Firebase = typeof import("@react-native-firebase/app");
type Messaging = typeof import("@react-native-firebase/messaging");

export const openPushModule: OpenPushModule = (isMeant) => {
  // Without a configuration, importing this package throws, and Metro turns that into a crash that `try` can't catch.
  const { getApps }: Firebase = require("@react-native-firebase/app");
  if (getApps().length === 0) return undefined;

  const {
    getMessaging,
    AuthorizationStatus,
    ...native
  }: Messaging = require("@react-native-firebase/messaging");
  const messaging = getMessaging();
  const { AUTHORIZED, PROVISIONAL } = AuthorizationStatus;
  // Awaiting the listener keeps the promise pending until its work is done, which matters in the
  // background, where the system may suspend the app once the handler has finished.
  const filter = (listener: (push: Push) => unknown) => async (message: object) => {
    if (isMeant(message as Push)) await listener(message as Push);
  };
  return {
    async requestPermission() {
      const status = await native.requestPermission(messaging);
      // Provisional permission on iPhones lets notifications arrive quietly without a prompt, so
      // it counts as granted.
      return { isGranted: status === AUTHORIZED || status === PROVISIONAL, status };
    },
    getAppleToken: () => native.getAPNSToken(messaging),
    getToken: () => native.getToken(messaging),
    onNewToken: (listener) => native.onTokenRefresh(messaging, listener),
    onMessage: (listener) => native.onMessage(messaging, filter(listener)),
    onBackgroundMessage: (handler) => native.setBackgroundMessageHandler(messaging, filter(handler)),
    onOpened: (listener) => native.onNotificationOpenedApp(messaging, filter(listener)),
    async getFirstOpened() {
      const push = (await native.getInitialNotification(messaging)) as Push | null;
      return push && isMeant(push) ? push : null;
    },
  };
};
