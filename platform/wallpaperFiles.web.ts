import { localTexts } from "./localTexts";
import type { WallpaperFiles } from "./wallpaperFiles.types";

/** As large as a phone's screen needs it, since it is kept as a text. */
const longestSide = 1280;

/** Browsers keep about five million letters of a page, and other things need room as well. */
const mostLetters = 3_000_000;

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
    if (!context) throw new Error("The photo can't be drawn");
    context.fillStyle = "white"; // a JPEG has nothing to see through
    context.fillRect(0, 0, canvas.width, canvas.height);
    context.drawImage(photo, 0, 0, canvas.width, canvas.height);
    photo.close();
    URL.revokeObjectURL(uri);
    const address = canvas.toDataURL("image/jpeg", 0.8);
    if (countLetters() + address.length > mostLetters)
      throw new Error("The browser has no room for another wallpaper");
    return address;
  },

  find: (address) => address,
};
