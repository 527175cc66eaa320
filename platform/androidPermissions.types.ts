/** Runs work that asks a person for a permission once the earlier ones have their answer. */
export type SerializeAndroidPermissionRequest = <Result>(task: () => Promise<Result>) => Promise<Result>;

export interface PermissionReason {
  title: string;
  message: string;
  buttonPositive: string;
  buttonNegative: string;
  buttonNeutral?: string;
}

/**
 * Asks for the camera or the microphone, and first says why to a person who has refused before. Tells whether the app
 * may go on: elsewhere than on Android the system asks when it is used.
 */
export type AskWithReason = (device: "CAMERA" | "RECORD_AUDIO", reason: PermissionReason) => Promise<boolean>;

/** Gives the person's answer, "granted" or another, and nothing where there was no need to ask. */
export type AskForNotifications = () => Promise<string | undefined>;

/** Since Android 12 people are asked before a call may use their Bluetooth headphones. Never fails. */
export type AskForHeadphones = () => Promise<void>;
