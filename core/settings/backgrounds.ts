import { DEFAULT_SLIDESHOW_INTERVAL, getPresetUris } from "./wallpapers";

export type BackgroundType = "color" | "gradient" | "image";

/** Background of the portal or the chats: a fixed one, and a slideshow that can replace it. */
export interface Background {
  /** A colour, several colours joined by "|", or the URL of a picture. */
  value: string;
  type: BackgroundType;
  isSlideshowOn: boolean;
  /** Never empty. */
  slides: string[];
  /** Index of the current slide. */
  slide: number;
  /** Seconds per slide. */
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

/** The visible background. */
export function getShown({ value, type, isSlideshowOn, slides, slide }: Background): {
  value: string;
  type: BackgroundType;
} {
  return isSlideshowOn ? { value: slides[slide] ?? value, type: "image" } : { value, type };
}

export function showNextSlide(background: Background): Background {
  return { ...background, slide: (background.slide + 1) % background.slides.length };
}

/** A slideshow starts with its first slide, which becomes the fixed background when it is turned off. */
export function switchSlideshow(background: Background, isSlideshowOn: boolean): Background {
  if (!isSlideshowOn) return { ...background, isSlideshowOn };
  return { ...background, isSlideshowOn, ...fixTo(background.slides), slide: 0 };
}

export function addSlide(background: Background, uri: string): Background {
  if (background.slides.includes(uri)) return background;
  return { ...background, slides: [...background.slides, uri] };
}

/** Whether the picture is the fixed background, and visible. */
export function isFixed({ isSlideshowOn, value }: Background, uri: string): boolean {
  return !isSlideshowOn && value === uri;
}

/**
 * When the last slide is removed, the built-in ones return. If the slide was also the fixed background, that is
 * replaced.
 */
export function removeSlide(background: Background, uri: string): Background {
  const rest = background.slides.filter((slide) => slide !== uri);
  const slides = rest.length > 0 ? rest : getPresetUris();
  const slide = background.slide % slides.length;
  return { ...background, slides, slide, ...(isFixed(background, uri) && fixTo(slides)) };
}

function fixTo(slides: string[]): Partial<Background> {
  return { value: slides[0], type: "image" };
}
