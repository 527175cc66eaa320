import { DEFAULT_SLIDESHOW_INTERVAL, getPresetUris } from "./wallpapers";

export type BackgroundType = "color" | "gradient" | "image";

/** What lies behind the portal or behind the chats: one fixed background, and a slideshow that can take its place. */
export interface Background {
  /** A colour, colours joined by "|", or the address of a picture. */
  value: string;
  type: BackgroundType;
  isSlideshowOn: boolean;
  /** Never empty. */
  slides: string[];
  /** Which slide is shown. */
  slide: number;
  /** Seconds that each slide stays. */
  interval: number;
}

export function createBackground(value: string, type: BackgroundType, isSlideshowOn: boolean): Background {
  return {
    value,
    type,
    isSlideshowOn,
    slides: getPresetUris(),
    slide: 0,
    interval: DEFAULT_SLIDESHOW_INTERVAL,
  };
}

/** The background in force. */
export function getShown({ value, type, isSlideshowOn, slides, slide }: Background): {
  value: string;
  type: BackgroundType;
} {
  return isSlideshowOn ? { value: slides[slide] ?? value, type: "image" } : { value, type };
}

export function showNextSlide(background: Background): Background {
  return { ...background, slide: (background.slide + 1) % background.slides.length };
}

/** A slideshow begins with its first slide, which stays as the fixed background when it is turned off again. */
export function switchSlideshow(background: Background, isSlideshowOn: boolean): Background {
  if (!isSlideshowOn) return { ...background, isSlideshowOn };
  return { ...background, isSlideshowOn, ...fixTo(background.slides), slide: 0 };
}

export function addSlide(background: Background, uri: string): Background {
  if (background.slides.includes(uri)) return background;
  return { ...background, slides: [...background.slides, uri] };
}

/** Whether the picture is what stays behind everything now, without a slideshow. */
export function isFixed({ isSlideshowOn, value }: Background, uri: string): boolean {
  return !isSlideshowOn && value === uri;
}

/** When the last slide goes, the app's own come back. A fixed background doesn't outlive its slide. */
export function removeSlide(background: Background, uri: string): Background {
  const rest = background.slides.filter((slide) => slide !== uri);
  const slides = rest.length > 0 ? rest : getPresetUris();
  const slide = background.slide % slides.length;
  return { ...background, slides, slide, ...(isFixed(background, uri) && fixTo(slides)) };
}

function fixTo(slides: string[]): Partial<Background> {
  return { value: slides[0], type: "image" };
}
