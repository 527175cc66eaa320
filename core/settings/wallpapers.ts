import fon1 from "assets/fon_1.jpg";
import fon2 from "assets/fon_2.jpg";
import fon3 from "assets/fon_3.jpg";
import fon4 from "assets/fon_4.jpg";
import selvaraBackground from "assets/selvara_bg.jpg";
import { getPictureAddress } from "platform/pictures";
import { wallpaperFiles } from "platform/wallpaperFiles";

export interface WallpaperPreset {
  id: string;
  source: number;
  uri: string;
}

export const WALLPAPER_PRESETS: WallpaperPreset[] = [
  preset("fon_1", fon1),
  preset("fon_2", fon2),
  preset("fon_3", fon3),
  preset("fon_4", fon4),
];

const portalPicture = preset("selvara_bg", selvaraBackground);

/** Default background of the portal. */
export const portalPictureUri = portalPicture.uri;

export const getPresetUris = (): string[] => WALLPAPER_PRESETS.map(({ uri }) => uri);

function preset(id: string, source: number): WallpaperPreset {
  return { id, source, uri: getPictureAddress(source) };
}

/** An app update can change the URLs of both built-in and own pictures. Finds the current URL by the file name. */
export function findMovedPicture(address: string): string {
  const name = /(?:^|[/_]|%2F)(fon_[1-4]|selvara_bg)(?=[.@?&]|$)/.exec(address)?.[1];
  return (
    [...WALLPAPER_PRESETS, portalPicture].find(({ id }) => id === name)?.uri ?? wallpaperFiles.find(address)
  );
}

/** Options in seconds. */
export const SLIDESHOW_INTERVALS = [10, 30, 60, 300, 900];

export const DEFAULT_SLIDESHOW_INTERVAL = 30;
