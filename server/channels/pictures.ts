/*
 * Cuts an uploaded image to the wanted size in place, so its URL stays valid, and returns the
 * resulting dimensions.
 */
import { readFile, writeFile } from "node:fs/promises";
import path from "node:path";
import sharp from "sharp";
import type { Core } from "../core/core";
import { Refusal } from "../core/refusal";

/** Crops and resizes an uploaded image. */
export async function cutPicture(
  { uploads }: Core,
  url: string,
  width: number,
  height: number,
): Promise<{ width: number; height: number }> {
  const file = path.join(uploads.folder, path.basename(url));
  try {
    // Without arguments, rotate applies the photo's EXIF orientation; it must precede the resize
    // so that width and height fit the upright picture.
    const picture = sharp(await readFile(file)).rotate();
    const { data, info } = await picture
      .resize(width, height, { fit: "cover" })
      .toBuffer({ resolveWithObject: true });
    await writeFile(file, data);
    return { width: info.width, height: info.height };
  } catch {
    throw new Refusal(415, "This kind of file can't be sent here");
  }
}
