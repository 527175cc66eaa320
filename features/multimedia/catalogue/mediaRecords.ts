import { getMediaUrl } from "core/api/media";
import { choice, flag, id, many, number, optional, shape, text } from "core/api/records";

/** Players, downloads and the phone's own pages need whole addresses, where the server sends paths. */
const address = (path: unknown): string => getMediaUrl(text(path)) ?? "";

/** Something to hear or to watch. */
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
  /** The file itself, or a page of the video-hosting service. */
  url: address,
  viewCount: number,
  likeCount: number,
  isFeatured: flag,
  isActive: flag,
  language: optional(text),
  /** Its page at the video-hosting service. */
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
  /** "online", "offline", or anything else when nobody knows. */
  status: text,
  /** How many listen now. */
  viewerCount: number,
});

export type TVChannel = ReturnType<typeof readTVChannel>;
export const readTVChannel = shape({
  ID: id,
  name: text,
  description: text,
  logoUrl: address,
  /** A live stream, or a page of the video-hosting service. */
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
  /** By which the entry is removed. */
  mediaTrackId: id,
  /** Missing when the track has left the catalogue. */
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
  /** A list of series may come without them. */
  seasons: optional(many(readSeason)),
});
