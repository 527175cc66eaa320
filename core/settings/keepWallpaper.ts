import { getSession } from "core/session/session";
import type { PickedFile } from "platform/files.types";
import { wallpaperFiles } from "platform/wallpaperFiles";
import { readBackgrounds } from "./loadAndSave";

/** Stores a picked photo permanently, and returns its URL for a background or slide. */
export async function keepWallpaper(photo: PickedFile): Promise<string> {
  const owner = getSession().user?.ID ?? 0;
  const stored = await readBackgrounds(owner);
  return wallpaperFiles.keep(photo, owner, [...stored.values()].join("\n"));
}
