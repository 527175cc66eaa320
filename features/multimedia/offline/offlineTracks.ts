import { queryOptions } from "@tanstack/react-query";
import type { MediaTrack } from "../catalogue/mediaRecords";
import { multimediaOfflineService, type OfflineTrack, type TrackToKeep } from "./multimediaOfflineService";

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

/** Whether a sound or a video can be played without a line. */
export const isKeptQuery = ({ ID, url }: TrackToKeep) =>
  queryOptions({
    queryKey: [...offlineTracksQuery.queryKey, ID, url],
    networkMode: "always",
    staleTime: 0,
    queryFn: async () => (await multimediaOfflineService.findCopy({ ID, url })) !== undefined,
  });

/** As the players take it: they find the copy by themselves. */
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
