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
  /** The file itself, a page of the video-hosting service, or "file://..." for a copy on this device. */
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

export interface MediaCategory {
  ID: number;
  name: string;
}

export interface RadioStation {
  ID: number;
  name: string;
  description: string;
  logoUrl: string;
  streamUrl: string;
  /** "online", "offline", or anything else when nobody knows. */
  status: string;
  /** How many listen now. */
  viewerCount: number;
}

export interface TVChannel {
  ID: number;
  name: string;
  description: string;
  logoUrl: string;
  /** A live stream, or a page of the video-hosting service. */
  streamUrl: string;
  streamType: string;
  isLive: boolean;
  /** As for a radio station. */
  status: string;
}

export interface MediaPlaylist {
  ID: number;
  name: string;
  description: string;
}

export interface MediaPlaylistItem {
  ID: number;
  /** By which the entry is removed. */
  mediaTrackId: number;
  /** Missing when the track has left the catalogue. */
  track?: MediaTrack;
}

export interface VideoSeries {
  id: number;
  title: string;
  genre: string;
  year?: number;
  coverImageURL: string;
  isFeatured: boolean;
  description: string;
  /** A list of series may come without them. */
  seasons?: SeriesSeason[];
}

export interface SeriesSeason {
  id: number;
  number: number;
  episodes: SeriesEpisode[];
}

export interface SeriesEpisode {
  id: number;
  number: number;
  title: string;
  /** In whole seconds. */
  duration: number;
  viewCount: number;
  videoURL: string;
  thumbnailURL: string;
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
  mediaType: oneOf(track.mediaType, ["video"]) ?? "audio",
  url: address(track.url),
  viewCount: number(track.viewCount),
  likeCount: number(track.likeCount),
  isFeatured: flag(track.isFeatured),
  isActive: flag(track.isActive),
  language: text(track.language) || undefined,
  youtubeUrl: text(track.youtubeUrl) || undefined,
  CreatedAt: text(track.CreatedAt) || undefined,
});

export const readCategory = (category: Json): MediaCategory => ({
  ID: id(category.ID),
  name: text(category.name),
});

export const readStation = (station: Json): RadioStation => ({
  ID: id(station.ID),
  name: text(station.name),
  description: text(station.description),
  logoUrl: address(station.logoUrl),
  streamUrl: address(station.streamUrl),
  status: text(station.status),
  viewerCount: number(station.viewerCount),
});

export const readTVChannel = (channel: Json): TVChannel => ({
  ID: id(channel.ID),
  name: text(channel.name),
  description: text(channel.description),
  logoUrl: address(channel.logoUrl),
  streamUrl: address(channel.streamUrl),
  streamType: text(channel.streamType),
  isLive: flag(channel.isLive),
  status: text(channel.status),
});

export const readPlaylist = (playlist: Json): MediaPlaylist => ({
  ID: id(playlist.ID),
  name: text(playlist.name),
  description: text(playlist.description),
});

export const readPlaylistItem = (item: Json): MediaPlaylistItem => ({
  ID: id(item.ID),
  mediaTrackId: id(item.mediaTrackId),
  track: item.track && readTrack(item.track),
});

export const readSeries = (series: Json): VideoSeries => ({
  id: id(series.id),
  title: text(series.title),
  genre: text(series.genre),
  year: number(series.year) || undefined,
  coverImageURL: address(series.coverImageURL),
  isFeatured: flag(series.isFeatured),
  description: text(series.description),
  seasons: series.seasons && list(series.seasons, readSeason),
});

const readSeason = (season: Json): SeriesSeason => ({
  id: id(season.id),
  number: number(season.number),
  episodes: list(season.episodes, readEpisode),
});

const readEpisode = (episode: Json): SeriesEpisode => ({
  id: id(episode.id),
  number: number(episode.number),
  title: text(episode.title),
  duration: number(episode.duration),
  viewCount: number(episode.viewCount),
  videoURL: address(episode.videoURL),
  thumbnailURL: address(episode.thumbnailURL),
});
