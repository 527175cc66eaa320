import { PermissionsAndroid, Platform } from "react-native";
import type {
  AskForHeadphones,
  AskForNotifications,
  AskWithReason,
  SerializeAndroidPermissionRequest,
} from "./androidPermissions.types";

let last: Promise<unknown> = Promise.resolve();

/** Android shows one permission dialog at a time, and treats a second request as denied. */
export const serializeAndroidPermissionRequest: SerializeAndroidPermissionRequest = (task) => {
  const result = last.then(task);
  last = result.catch(() => {});
  return result;
};

export const askWithReason: AskWithReason = async (device, reason) => {
  const { PERMISSIONS, RESULTS } = PermissionsAndroid;
  const ask = () => PermissionsAndroid.request(PERMISSIONS[device], reason);
  return (await serializeAndroidPermissionRequest(ask)) === RESULTS.GRANTED;
};

/** Before Android 13 no permission is required. */
export const askForNotifications: AskForNotifications = async () => {
  if (!isSince(33)) return undefined;
  const { POST_NOTIFICATIONS } = PermissionsAndroid.PERMISSIONS;
  if (await PermissionsAndroid.check(POST_NOTIFICATIONS)) return undefined;
  return PermissionsAndroid.request(POST_NOTIFICATIONS);
};

export const askForHeadphones: AskForHeadphones = async () => {
  const { BLUETOOTH_CONNECT } = PermissionsAndroid.PERMISSIONS;
  if (!isSince(31)) return;
  try {
    if (await PermissionsAndroid.check(BLUETOOTH_CONNECT)) return;
    await serializeAndroidPermissionRequest(() => PermissionsAndroid.request(BLUETOOTH_CONNECT));
  } catch {
    // The call continues without them.
  }
};

const isSince = (version: number): boolean => Number.parseInt(String(Platform.Version), 10) >= version;
