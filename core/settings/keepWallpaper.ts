import { asyncStore } from "platform/asyncStore";
import type { PickedFile } from "platform/files.types";
import { wallpaperFiles } from "platform/wallpaperFiles";
import { backgroundKeys } from "./storedSettings";

/** Gives a picked photo the address under which it can be a background or a slide, today and after the next start. */
export async function keepWallpaper(photo: PickedFile): Promise<string> {
  const keys = Object.values(backgroundKeys).flatMap((names) => Object.values(names));
  const stored = await asyncStore.multiGet(keys);
  return wallpaperFiles.keep(photo, stored.map(([, text]) => text).join("\n"));
}
