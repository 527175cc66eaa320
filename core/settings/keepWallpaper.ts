import { getSession } from "core/session/session";
import type { PickedFile } from "platform/files.types";
import { wallpaperFiles } from "platform/wallpaperFiles";
import { readBackgrounds } from "./loadAndSave";

/** Gives a picked photo the address under which it can be a background or a slide, today and after the next start. */
export async function keepWallpaper(photo: PickedFile): Promise<string> {
  const owner = getSession().user?.ID ?? 0;
  const stored = await readBackgrounds(owner);
  return wallpaperFiles.keep(photo, owner, [...stored.values()].join("\n"));
}
