export interface Push {
  notification?: { title?: string; body?: string };
  data?: Record<string, unknown>;
}

type Stop = () => void;

/** The functions that the app needs from a push service. */
export interface PushModule {
  /** Asks for the notification permission. `status` is the platform's own value. */
  requestPermission(): Promise<{ isGranted: boolean; status: string | number }>;
  /** Token from Apple. On iPhones it must exist before `getToken` can be called. */
  getAppleToken(): Promise<string | null>;
  /** Token that identifies this device to the push service. */
  getToken(): Promise<string>;
  onNewToken(listener: (token: string) => void): Stop;
  /** Called while the app is in the foreground. */
  onMessage(listener: (push: Push) => void): Stop;
  /** Called while the app is in the background, or starts it. */
  onBackgroundMessage(handler: (push: Push) => Promise<void>): void;
  /** Called when a tap on a notification brings the app back to the foreground. */
  onOpened(listener: (push: Push) => void): Stop;
  /** The notification whose tap has started the app. */
  getFirstOpened(): Promise<Push | null>;
}

/**
 * Returns undefined if there is no push service, or no configuration for it. Messages that `isMeant` rejects, as they
 * are for another user, reach no listener.
 */
export type OpenPushModule = (isMeant: (push: Push) => boolean) => PushModule | undefined;
