import { queryOptions } from "@tanstack/react-query";
import type { MediaTrack } from "../catalogue/mediaRecords";
import { multimediaOfflineService, type OfflineTrack, type TrackToKeep } from "./multimediaOfflineService";

/** Downloads, newest first. Works offline; always refetched, because another tab may change the list. */
export const offlineTracksQuery = queryOptions({
  queryKey: ["stored", "offlineMedia"],
  networkMode: "always",
  staleTime: 0,
  queryFn: async () => {
    const tracks = await multimediaOfflineService.listOfflineTracks();
    return tracks.toSorted((one, other) => (one.downloadedAt < other.downloadedAt ? 1 : -1));
  },
});

/** Whether a track or video has been downloaded. */
export const isKeptQuery = ({ ID, url }: TrackToKeep) =>
  queryOptions({
    queryKey: [...offlineTracksQuery.queryKey, ID, url],
    networkMode: "always",
    staleTime: 0,
    queryFn: async () => (await multimediaOfflineService.findCopy({ ID, url })) !== undefined,
  });

/** Converts a download for the players, which find the file by themselves. */
export const toPlayable = (track: OfflineTrack): MediaTrack => ({
  ID: track.trackId,
  title: track.title,
  artist: track.artist,
  description: "",
  mediaType: track.mediaType,
  thumbnailUrl: track.thumbnailUrl ?? "",
  url: track.originalUrl,
  duration: 0,
  viewCount: 0,
  likeCount: 0,
  isFeatured: false,
  isActive: true,
});
