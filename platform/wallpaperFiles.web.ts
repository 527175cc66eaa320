import { localTexts } from "./localTexts";
import type { WallpaperFiles } from "./wallpaperFiles.types";

/** In pixels. Enough for a phone's screen, and small, as it is stored as text. */
const longestSide = 1280;

/** In characters. Browsers store about five million for a site, and other data needs room, too. */
const maxLetters = 3_000_000;

const countLetters = () => {
  const texts = localTexts("selvara:");
  return [...texts.keys()].reduce((sum, key) => sum + (texts.get(key)?.length ?? 0), 0);
};

export const wallpaperFiles: WallpaperFiles = {
  async keep({ uri }) {
    const photo = await createImageBitmap(await (await fetch(uri)).blob());
    const scale = Math.min(1, longestSide / photo.width, longestSide / photo.height);
    const canvas = document.createElement("canvas");
    canvas.width = Math.round(photo.width * scale);
    canvas.height = Math.round(photo.height * scale);
    const context = canvas.getContext("2d");
    if (!context) throw new Error("Failed to encode the photo");
    context.fillStyle = "white"; // JPEG doesn't support transparency
    context.fillRect(0, 0, canvas.width, canvas.height);
    context.drawImage(photo, 0, 0, canvas.width, canvas.height);
    photo.close();
    URL.revokeObjectURL(uri);
    const address = canvas.toDataURL("image/jpeg", 0.8);
    if (countLetters() + address.length > maxLetters)
      throw new Error("The browser has no room for another wallpaper");
    return address;
  },

  find: (address) => address,
};
