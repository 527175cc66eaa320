import { type Json, list, number, shape, text } from "core/api/records";
import { toPositiveInt } from "./toPositiveInt";

interface PostMedia {
  images: PostImage[];
  circles: PostCircle[];
}

export const maxImages = 5;
export const maxCircles = 10;

/** Reads the media from a post's JSON text and skips invalid entries. */
export function parsePostMedia(mediaJson: string): PostMedia {
  const media = parseObject(mediaJson);
  return {
    images: list(media.images, readImage)
      .filter(({ url }) => url)
      .slice(0, maxImages),
    circles: list(media.circles, readCircle)
      .filter(({ id, mediaUrl }) => id && mediaUrl)
      .slice(0, maxCircles),
  };
}

/** Returns an empty text without media, and omits unknown fields of circles. */
export function writePostMedia({ images, circles }: PostMedia): string {
  const media = {
    ...(images.length > 0 && { images: images.slice(0, maxImages) }),
    ...(circles.length > 0 && { circles: circles.slice(0, maxCircles) }),
  };
  return Object.keys(media).length > 0 ? JSON.stringify(media, (_, value) => value || undefined) : "";
}

/** Returns an empty object if the text isn't a JSON object. */
export function parseObject(json: string): Json {
  try {
    const value: unknown = JSON.parse(json);
    return typeof value === "object" && value && !Array.isArray(value) ? (value as Json) : {};
  } catch {
    return {};
  }
}

export type PostImage = ReturnType<typeof readImage>;
const readImage = shape({
  url: text,
  width: number,
  height: number,
  mimeType: text,
});

/** A video circle attached to a post. */
export type PostCircle = ReturnType<typeof readCircle>;
const readCircle = shape({
  id: toPositiveInt,
  mediaUrl: text,
  thumbnailUrl: text,
  durationSec: number,
  expiresAt: text,
});
