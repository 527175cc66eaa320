import { buildValue } from "platform/buildValues";

const hosting = buildValue("VIDEO_EMBED_URL") || "https://www.youtube.com";
const domains = ["youtube.com", "youtu.be"];

/** Whether a URL belongs to the public video hosting service, whose videos only play in its own embedded player. */
export const isHostedVideo = (address: string): boolean => domains.some((domain) => address.includes(domain));

/** Returns the video's id from a URL of the hosting service. */
export function getYouTubeId(address: string): string | undefined {
  const [, id = ""] = address.match(/.*(?:youtu\.be\/|v\/|u\/\w\/|embed\/|watch\?v=|&v=)([^#&?]*)/) ?? [];
  return /^[\w-]{11}$/.test(id) ? id : undefined;
}

/**
 * Returns the URL of the hosting service's embedded player, for `WebPage` with `isPlayer`. Undefined for any other URL.
 */
export function embedAddress(address: string, isLive = false): string | undefined {
  const id = isHostedVideo(address) ? getYouTubeId(address) : undefined;
  return id && `${hosting}/embed/${id}?autoplay=1${isLive ? "&live=1" : ""}`;
}

/** Whether a URL can be played as a video. */
export const isVideoLink = (address: unknown): address is string =>
  typeof address === "string" &&
  address !== "" &&
  (!isHostedVideo(address) || embedAddress(address) !== undefined);
