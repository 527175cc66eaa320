/*
 * Maps the multimedia endpoints to typed records. Reads fetch JSON and pass it through the readers
 * of `mediaRecords`, so callers don't handle raw answers; writes go through `submit` or a plain
 * delete. Filters are first stripped of values that mean "no filter". Nothing is stored here, so
 * after a write, callers have to read again to see the change.
 */
import { apiClient } from "core/api/apiClient";
import { getJson } from "core/api/getJson";
import { list, number } from "core/api/records";
import type { TraditionFilter } from "core/godMode/useTradition";
import { submit } from "core/submit/submit";
import {
  type MediaCategory,
  type MediaPlaylist,
  type MediaPlaylistItem,
  type MediaTrack,
  type RadioStation,
  readCategory,
  readPlaylist,
  readPlaylistItem,
  readSeries,
  readStation,
  readTrack,
  readTVChannel,
  type TVChannel,
  type VideoSeries,
} from "./mediaRecords";

/**
 * The fields are handed to `getJson` under these very names, so renaming one changes the request.
 */
interface TrackFilter {
  type?: MediaTrack["mediaType"];
  /** A named source of tracks, for example "sadhu_live_archive" for lectures. */
  sourceContext?: string;
  categoryId?: number;
  /** One of `MULTIMEDIA_MADH_OPTIONS`. */
  madh?: string;
  yogaStyle?: string;
  language?: string;
  search?: string;
  /**
   * False is dropped before sending and is the same as leaving the field out: it doesn't ask for
   * tracks that aren't featured.
   */
  featured?: boolean;
  page?: number;
  limit?: number;
}

/** `madh` is one of `MULTIMEDIA_MADH_OPTIONS`; without it the result contains all traditions. */
export type BroadcastFilter = TraditionFilter & Pick<TrackFilter, "madh">;

/** The media catalogue, and the user's favourites and playlists. */
export const multimediaService = {
  async getCategories(type?: MediaTrack["mediaType"]): Promise<MediaCategory[]> {
    return list(await getJson("/multimedia/categories", { type }), readCategory);
  },

  // The list is nested under `tracks` in this answer, whereas categories, radio stations and TV
  // channels arrive as the list itself.
  async getTracks(filter: TrackFilter & TraditionFilter): Promise<{ tracks: MediaTrack[] }> {
    const data = await getJson("/multimedia/tracks", onlyGiven(filter));
    return { tracks: list(data.tracks, readTrack) };
  },

  async getRadioStations(filter: BroadcastFilter): Promise<RadioStation[]> {
    return list(await getJson("/multimedia/radio", onlyGiven(filter)), readStation);
  },

  async getTVChannels(filter: BroadcastFilter): Promise<TVChannel[]> {
    return list(await getJson("/multimedia/tv", onlyGiven(filter)), readTVChannel);
  },

  async getSeries(): Promise<VideoSeries[]> {
    return list((await getJson("/multimedia/series")).series, readSeries);
  },

  /** Includes the seasons and their episodes. */
  async getSeriesDetails(seriesId: number): Promise<VideoSeries> {
    return readSeries(await getJson(`/multimedia/series/${seriesId}`));
  },

  /** `total` is the number of favourites on all pages. */
  async getFavorites(page = 1, limit = 20): Promise<{ tracks: MediaTrack[]; total: number }> {
    const data = await getJson("/multimedia/favorites", { page, limit });
    return { tracks: list(data.tracks, readTrack), total: number(data.total) };
  },

  // Takes the wanted state instead of flipping the current one, so repeating the request asks for
  // the same result. That suits the "retry" mode.
  async setFavorite(trackId: number, isFavorite: boolean): Promise<void> {
    const method = isFavorite ? "POST" : "DELETE";
    await submit(`/multimedia/tracks/${trackId}/favorite`, undefined, "retry", { method });
  },

  async getPlaylists(page = 1, limit = 20): Promise<MediaPlaylist[]> {
    return list((await getJson("/multimedia/playlists", { page, limit })).playlists, readPlaylist);
  },

  createPlaylist: (playlist: { name: string; description?: string }) =>
    submit("/multimedia/playlists", playlist, "ask"),

  async getPlaylistDetails(
    playlistId: number,
  ): Promise<{ playlist: MediaPlaylist; items: MediaPlaylistItem[] }> {
    const data = await getJson(`/multimedia/playlists/${playlistId}`);
    // The empty object gives `readPlaylist` something to read from when the answer has no
    // playlist.
    return { playlist: readPlaylist(data.playlist ?? {}), items: list(data.items, readPlaylistItem) };
  },

  addTrackToPlaylist: (playlistId: number, trackId: number) =>
    submit(`/multimedia/playlists/${playlistId}/items`, { trackId }, "no retry"),

  // The path ends with the id of the track, which is `mediaTrackId` of an item, not the item's own
  // `ID`.
  removeTrackFromPlaylist: (playlistId: number, trackId: number) =>
    apiClient.delete(`/multimedia/playlists/${playlistId}/items/${trackId}`),
};

/** Drops empty texts, 0 and false, which mean "no filter". */
function onlyGiven(filter: object): Record<string, string | number | boolean> {
  // Tests for truthiness, so undefined and null go as well. For example, `{ type: "audio", search:
  // "", page: 0 }` becomes `{ type: "audio" }`.
  return Object.fromEntries(Object.entries(filter).filter(([, value]) => value));
}
