import { getMediaUrl } from "core/api/media";
import { choice, flag, id, many, number, optional, shape, text } from "core/api/records";

/** Converts the server's paths to full URLs, which players, downloads and the lock screen need. */
const address = (path: unknown): string => getMediaUrl(text(path)) ?? "";

/** An audio or video track. */
export type MediaTrack = ReturnType<typeof readTrack>;
export const readTrack = shape({
  ID: id,
  title: text,
  artist: text,
  description: text,
  /** In whole seconds, 0 when unknown. */
  duration: number,
  thumbnailUrl: address,
  mediaType: choice(["audio", "video"], "audio"),
  /** URL of the file, or of a page at the video hosting service. */
  url: address,
  viewCount: number,
  likeCount: number,
  isFeatured: flag,
  isActive: flag,
  language: optional(text),
  /** URL of its page at the video hosting service. */
  youtubeUrl: optional(text),
  CreatedAt: optional(text),
});

export type MediaCategory = ReturnType<typeof readCategory>;
export const readCategory = shape({
  ID: id,
  name: text,
});

export type RadioStation = ReturnType<typeof readStation>;
export const readStation = shape({
  ID: id,
  name: text,
  description: text,
  logoUrl: address,
  streamUrl: address,
  /** "online" or "offline"; any other value means unknown. */
  status: text,
  /** Current number of listeners. */
  viewerCount: number,
});

export type TVChannel = ReturnType<typeof readTVChannel>;
export const readTVChannel = shape({
  ID: id,
  name: text,
  description: text,
  logoUrl: address,
  /** URL of a live stream, or of a page at the video hosting service. */
  streamUrl: address,
  streamType: text,
  isLive: flag,
  /** As for a radio station. */
  status: text,
});

export type MediaPlaylist = ReturnType<typeof readPlaylist>;
export const readPlaylist = shape({
  ID: id,
  name: text,
  description: text,
});

export type MediaPlaylistItem = ReturnType<typeof readPlaylistItem>;
export const readPlaylistItem = shape({
  ID: id,
  /** Needed to remove the entry. */
  mediaTrackId: id,
  /** Undefined if the track has been removed from the catalogue. */
  track: optional(readTrack),
});

export type SeriesEpisode = ReturnType<typeof readEpisode>;
const readEpisode = shape({
  id,
  number,
  title: text,
  /** In whole seconds. */
  duration: number,
  viewCount: number,
  videoURL: address,
  thumbnailURL: address,
});

export type SeriesSeason = ReturnType<typeof readSeason>;
const readSeason = shape({
  id,
  number,
  episodes: many(readEpisode),
});

export type VideoSeries = ReturnType<typeof readSeries>;
export const readSeries = shape({
  id,
  title: text,
  genre: text,
  year: optional(number),
  coverImageURL: address,
  isFeatured: flag,
  description: text,
  /** Missing in some lists of series. */
  seasons: optional(many(readSeason)),
});
