import { queryOptions } from "@tanstack/react-query";
import type { MediaTrack } from "../catalogue/mediaRecords";
import { findKept } from "./findPlayable";
import { multimediaOfflineService, type OfflineTrack } from "./multimediaOfflineService";

/** The newest first. It needs no line, and another tab may change it. */
export const offlineTracksQuery = queryOptions({
  queryKey: ["stored", "offlineMedia"],
  networkMode: "always",
  staleTime: 0,
  queryFn: async () => {
    const tracks = await multimediaOfflineService.listOfflineTracks();
    return tracks.toSorted((one, other) => (one.downloadedAt < other.downloadedAt ? 1 : -1));
  },
});

/** Whether the sound or video of an address can be played without a line. */
export const isKeptQuery = (address: string) =>
  queryOptions({
    queryKey: [...offlineTracksQuery.queryKey, address],
    networkMode: "always",
    staleTime: 0,
    queryFn: async () => (await findKept(address)) !== undefined,
  });

/** As the players take it. */
export const toPlayable = (track: OfflineTrack): MediaTrack => ({
  ID: track.trackId,
  title: track.title,
  artist: track.artist,
  description: "",
  mediaType: track.mediaType,
  thumbnailUrl: track.thumbnailUrl ?? "",
  url: `file://${track.localPath}`,
  duration: 0,
  viewCount: 0,
  likeCount: 0,
  isFeatured: false,
  isActive: true,
});
