import type { OpenPushKit, Push } from "./pushes.types";

type Firebase = typeof import("@react-native-firebase/app");
type Messaging = typeof import("@react-native-firebase/messaging");

export const openPushKit: OpenPushKit = (isMeant) => {
  // Without a configuration, importing this package throws, and Metro turns that into a crash that `try` can't catch.
  const { getApps }: Firebase = require("@react-native-firebase/app");
  if (getApps().length === 0) return undefined;

  const {
    getMessaging,
    AuthorizationStatus,
    ...kit
  }: Messaging = require("@react-native-firebase/messaging");
  const messaging = getMessaging();
  const { AUTHORIZED, PROVISIONAL } = AuthorizationStatus;
  const filter = (listener: (push: Push) => unknown) => async (message: object) => {
    if (isMeant(message as Push)) await listener(message as Push);
  };
  return {
    async requestPermission() {
      const status = await kit.requestPermission(messaging);
      return { isGranted: status === AUTHORIZED || status === PROVISIONAL, status };
    },
    getAppleToken: () => kit.getAPNSToken(messaging),
    getToken: () => kit.getToken(messaging),
    onNewToken: (listener) => kit.onTokenRefresh(messaging, listener),
    onMessage: (listener) => kit.onMessage(messaging, filter(listener)),
    onBackgroundMessage: (handler) => kit.setBackgroundMessageHandler(messaging, filter(handler)),
    onOpened: (listener) => kit.onNotificationOpenedApp(messaging, filter(listener)),
    async getFirstOpened() {
      const push = (await kit.getInitialNotification(messaging)) as Push | null;
      return push && isMeant(push) ? push : null;
    },
  };
};
