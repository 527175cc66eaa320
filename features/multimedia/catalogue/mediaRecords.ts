import { getMediaUrl } from "core/api/media";
import { flag, id, type Json, list, number, oneOf, text } from "core/api/records";

/** Something to hear or to watch. */
export interface MediaTrack {
  ID: number;
  title: string;
  artist: string;
  description: string;
  /** In whole seconds, 0 when unknown. */
  duration: number;
  thumbnailUrl: string;
  mediaType: "audio" | "video";
  /** The file itself, or a page of the video-hosting service. */
  url: string;
  viewCount: number;
  likeCount: number;
  isFeatured: boolean;
  isActive: boolean;
  language?: string;
  /** Its page at the video-hosting service. */
  youtubeUrl?: string;
  CreatedAt?: string;
}

/** Players, downloads and the phone's own pages need whole addresses, where the server sends paths. */
const address = (path: unknown): string => getMediaUrl(text(path)) ?? "";

export const readTrack = (track: Json): MediaTrack => ({
  ID: id(track.ID),
  title: text(track.title),
  artist: text(track.artist),
  description: text(track.description),
  duration: number(track.duration),
  thumbnailUrl: address(track.thumbnailUrl),
  mediaType: oneOf(track.mediaType, ["audio", "video"]) ?? "audio",
  url: address(track.url),
  viewCount: number(track.viewCount),
  likeCount: number(track.likeCount),
  isFeatured: flag(track.isFeatured),
  isActive: flag(track.isActive),
  language: text(track.language) || undefined,
  youtubeUrl: text(track.youtubeUrl) || undefined,
  CreatedAt: text(track.CreatedAt) || undefined,
});

export type MediaCategory = ReturnType<typeof readCategory>;
export const readCategory = (category: Json) => ({
  ID: id(category.ID),
  name: text(category.name),
});

export type RadioStation = ReturnType<typeof readStation>;
export const readStation = (station: Json) => ({
  ID: id(station.ID),
  name: text(station.name),
  description: text(station.description),
  logoUrl: address(station.logoUrl),
  streamUrl: address(station.streamUrl),
  /** "online", "offline", or anything else when nobody knows. */
  status: text(station.status),
  /** How many listen now. */
  viewerCount: number(station.viewerCount),
});

export type TVChannel = ReturnType<typeof readTVChannel>;
export const readTVChannel = (channel: Json) => ({
  ID: id(channel.ID),
  name: text(channel.name),
  description: text(channel.description),
  logoUrl: address(channel.logoUrl),
  /** A live stream, or a page of the video-hosting service. */
  streamUrl: address(channel.streamUrl),
  streamType: text(channel.streamType),
  isLive: flag(channel.isLive),
  /** As for a radio station. */
  status: text(channel.status),
});

export type MediaPlaylist = ReturnType<typeof readPlaylist>;
export const readPlaylist = (playlist: Json) => ({
  ID: id(playlist.ID),
  name: text(playlist.name),
  description: text(playlist.description),
});

export type MediaPlaylistItem = ReturnType<typeof readPlaylistItem>;
export const readPlaylistItem = (item: Json) => ({
  ID: id(item.ID),
  /** By which the entry is removed. */
  mediaTrackId: id(item.mediaTrackId),
  /** Missing when the track has left the catalogue. */
  track: item.track && readTrack(item.track),
});

export type VideoSeries = ReturnType<typeof readSeries>;
export const readSeries = (series: Json) => ({
  id: id(series.id),
  title: text(series.title),
  genre: text(series.genre),
  year: number(series.year) || undefined,
  coverImageURL: address(series.coverImageURL),
  isFeatured: flag(series.isFeatured),
  description: text(series.description),
  /** A list of series may come without them. */
  seasons: series.seasons && list(series.seasons, readSeason),
});

export type SeriesSeason = ReturnType<typeof readSeason>;
const readSeason = (season: Json) => ({
  id: id(season.id),
  number: number(season.number),
  episodes: list(season.episodes, readEpisode),
});

export type SeriesEpisode = ReturnType<typeof readEpisode>;
const readEpisode = (episode: Json) => ({
  id: id(episode.id),
  number: number(episode.number),
  title: text(episode.title),
  /** In whole seconds. */
  duration: number(episode.duration),
  viewCount: number(episode.viewCount),
  videoURL: address(episode.videoURL),
  thumbnailURL: address(episode.thumbnailURL),
});
