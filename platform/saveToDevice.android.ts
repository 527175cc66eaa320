import { PermissionsAndroid, Platform } from "react-native";
import { serializeAndroidPermissionRequest } from "./androidPermissions";
import type { SaveOptions, SaveToDevice } from "./files.types";
import { findFreeName } from "./freeName";
import { withTemporaryCopy } from "./temporaryCopy";

const version = Number(Platform.Version);

export const saveToDevice: SaveToDevice = async ({ uri, name }, { reason } = {}) => {
  if (!(await mayWrite(reason))) return "refused";
  const { Directory, File } = await import("expo-file-system");
  const folder = new Directory(`file:///sdcard/${version < 29 ? "Pictures" : "Download"}`);
  const freeName = findFreeName(name, (taken) => new File(folder, taken).exists);
  await withTemporaryCopy({ uri, name: freeName }, (copy) => copy.copy(folder));
  return "saved";
};

/** Since Android 11 apps can add files to the downloads without a permission. */
async function mayWrite(reason: SaveOptions["reason"]): Promise<boolean> {
  if (version >= 30) return true;
  const { PERMISSIONS, RESULTS } = PermissionsAndroid;
  const ask = () => PermissionsAndroid.request(PERMISSIONS.WRITE_EXTERNAL_STORAGE, reason);
  return (await serializeAndroidPermissionRequest(ask)) === RESULTS.GRANTED;
}
