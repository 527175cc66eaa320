export interface Push {
  notification?: { title?: string; body?: string };
  data?: Record<string, unknown>;
}

type Stop = () => void;

/** What the app asks of a push service. */
export interface PushKit {
  /** Asks the person whether notices may be shown. The status is the device's own word for the answer. */
  requestPermission(): Promise<{ isGranted: boolean; status: string | number }>;
  /** What an iPhone gets from Apple first; there is no token of ours without it. */
  getAppleToken(): Promise<string | null>;
  /** Under this token the service reaches this device. */
  getToken(): Promise<string>;
  onNewToken(listener: (token: string) => void): Stop;
  /** While the app is in front. */
  onMessage(listener: (push: Push) => void): Stop;
  /** While it isn't, or isn't running at all. */
  onBackgroundMessage(handler: (push: Push) => Promise<void>): void;
  /** Somebody tapped a notice, which brought the app back. */
  onOpened(listener: (push: Push) => void): Stop;
  /** The tapped notice that started the app. */
  getFirstOpened(): Promise<Push | null>;
}

/**
 * Gives none where there is no service, or no configuration for it. Of pushes that aren't meant for whoever is here nobody
 * hears.
 */
export type OpenPushKit = (isMeant: (push: Push) => boolean) => PushKit | undefined;
