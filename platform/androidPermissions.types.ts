/** Queue for permission requests: each runs after the previous one was answered. */
export type SerializeAndroidPermissionRequest = <Result>(task: () => Promise<Result>) => Promise<Result>;

export interface PermissionReason {
  title: string;
  message: string;
  buttonPositive: string;
  buttonNegative: string;
  buttonNeutral?: string;
}

/**
 * Requests the permission for camera or microphone. If it was denied before, `reason` is shown first. Resolves with
 * whether to continue: outside of Android that is always true, as the system asks when the device is used.
 */
export type AskWithReason = (device: "CAMERA" | "RECORD_AUDIO", reason: PermissionReason) => Promise<boolean>;

/** Resolves with the result ("granted" or another), or undefined if no request was necessary. */
export type AskForNotifications = () => Promise<string | undefined>;

/** Since Android 12 calls need a permission to use Bluetooth headphones. Never rejects. */
export type AskForHeadphones = () => Promise<void>;
