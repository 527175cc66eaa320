import fon1 from "assets/fon_1.jpg";
import fon2 from "assets/fon_2.jpg";
import fon3 from "assets/fon_3.jpg";
import fon4 from "assets/fon_4.jpg";
import selvaraBackground from "assets/selvara_bg.jpg";
import { getPictureAddress } from "platform/pictures";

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

/** The portal's background until the person chooses one. */
export const portalPictureUri = portalPicture.uri;

export const getPresetUris = (): string[] => WALLPAPER_PRESETS.map(({ uri }) => uri);

function preset(id: string, source: number): WallpaperPreset {
  return { id, source, uri: getPictureAddress(source) };
}

/**
 * An update of the app moves the pictures that come with it, so a stored address of one may lead nowhere.
 * Each is found again by its name; addresses of the person's own pictures stay as they are.
 */
export function findMovedPicture(address: string): string {
  const name = /(?:^|[/_]|%2F)(fon_[1-4]|selvara_bg)(?=[.@?&]|$)/.exec(address)?.[1];
  return [...WALLPAPER_PRESETS, portalPicture].find(({ id }) => id === name)?.uri ?? address;
}

export interface SlideshowIntervalOption {
  /** Shown as it is in every language. */
  label: string;
  /** How many seconds a slide stays. */
  value: number;
}

export const SLIDESHOW_INTERVALS: SlideshowIntervalOption[] = [
  { label: "10 сек", value: 10 },
  { label: "30 сек", value: 30 },
  { label: "1 мин", value: 60 },
  { label: "5 мин", value: 300 },
  { label: "15 мин", value: 900 },
];

export const DEFAULT_SLIDESHOW_INTERVAL = 30;
