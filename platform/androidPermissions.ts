import type {
  AskForHeadphones,
  AskForNotifications,
  AskWithReason,
  SerializeAndroidPermissionRequest,
} from "./androidPermissions.types";

/** iPhones and browsers line up their questions by themselves. */
export const serializeAndroidPermissionRequest: SerializeAndroidPermissionRequest = (task) => task();

/** The push service asks there. */
export const askForNotifications: AskForNotifications = async () => undefined;

export const askWithReason: AskWithReason = async () => true;

export const askForHeadphones: AskForHeadphones = async () => {};
