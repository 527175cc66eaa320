import type { AskForNotifications, SerializeAndroidPermissionRequest } from "./androidPermissions.types";

/** A browser lines up its questions by itself. */
export const serializeAndroidPermissionRequest: SerializeAndroidPermissionRequest = (task) => task();

export const askForNotifications: AskForNotifications = async () => undefined;
