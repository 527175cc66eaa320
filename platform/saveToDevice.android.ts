import { PermissionsAndroid, Platform } from "react-native";
import type { SaveToDevice } from "./files.types";
import { withTemporaryCopy } from "./temporaryCopy";

export const saveToDevice: SaveToDevice = async ({ uri, name }, onProgress) => {
  if (!(await mayWrite())) return false;
  const { Directory, File } = await import("expo-file-system");
  const downloads = new Directory("file:///sdcard/Download");
  const freeName = findFreeName(name, (taken) => new File(downloads, taken).exists);
  await withTemporaryCopy({ uri, name: freeName }, onProgress, (copy) => copy.copy(downloads));
  return true;
};

/** Since Android 11 an app may add files to the downloads without asking. */
async function mayWrite(): Promise<boolean> {
  if (Number(Platform.Version) >= 30) return true;
  const { PERMISSIONS, RESULTS } = PermissionsAndroid;
  return (await PermissionsAndroid.request(PERMISSIONS.WRITE_EXTERNAL_STORAGE)) === RESULTS.GRANTED;
}

/** "photo.jpg", "photo (2).jpg" and so on, as file managers do it. */
function findFreeName(name: string, isTaken: (name: string) => boolean): string {
  const [, begin = "", extension = ""] = /^(.+?)(\.\w+)?$/.exec(name) ?? [];
  let free = name;
  for (let count = 2; isTaken(free); count++) free = `${begin} (${count})${extension}`;
  return free;
}
