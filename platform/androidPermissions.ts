import type {
  AskForHeadphones,
  AskForNotifications,
  AskWithReason,
  SerializeAndroidPermissionRequest,
} from "./androidPermissions.types";

/** iPhones and browsers queue the requests themselves. */
export const serializeAndroidPermissionRequest: SerializeAndroidPermissionRequest = (task) => task();

/** The push service requests it there. */
export const askForNotifications: AskForNotifications = async () => undefined;

export const askWithReason: AskWithReason = async () => true;

export const askForHeadphones: AskForHeadphones = async () => {};
