import { buildValue } from "platform/buildValues";

const hosting = buildValue("VIDEO_EMBED_URL") || "https://www.youtube.com";
const domains = ["youtube.com", "youtu.be"];

/** Whether an address belongs to the public video-hosting service, whose videos play only in its own pages. */
export const isHostedVideo = (address: string): boolean => domains.some((domain) => address.includes(domain));

/** The id in an address of the video-hosting service. */
export function getYouTubeId(address: string): string | undefined {
  const [, id = ""] = address.match(/.*(?:youtu\.be\/|v\/|u\/\w\/|embed\/|watch\?v=|&v=)([^#&?]*)/) ?? [];
  return /^[\w-]{11}$/.test(id) ? id : undefined;
}

/** The page that plays a video of the hosting service by itself, for `WebPage` with `isPlayer`; none for any other address. */
export function embedAddress(address: string, isLive = false): string | undefined {
  const id = isHostedVideo(address) ? getYouTubeId(address) : undefined;
  return id && `${hosting}/embed/${id}?autoplay=1${isLive ? "&live=1" : ""}`;
}

/** Whether an address can lead to a video at all. */
export const isVideoLink = (address: unknown): address is string =>
  typeof address === "string" &&
  address !== "" &&
  (!isHostedVideo(address) || embedAddress(address) !== undefined);
