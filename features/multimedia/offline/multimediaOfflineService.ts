import { UserError } from "core/api/failure";
import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { storedValue } from "core/storage/storedValue";
import { mediaFiles } from "platform/mediaFiles";
import { DownloadRefused } from "platform/mediaFolder";
import type { MediaTrack } from "../catalogue/mediaRecords";
import { isHostedVideo } from "../hostedVideos";

/** A downloaded track or video. */
export interface OfflineTrack {
  /**
   * 0 for media without an id. Episodes have ids of their own, which can equal a track's, so `originalUrl` is compared,
   * too.
   */
  trackId: number;
  title: string;
  artist: string;
  mediaType: MediaTrack["mediaType"];
  /** Path of the file; identifies the record. */
  localPath: string;
  originalUrl: string;
  thumbnailUrl?: string;
  downloadedAt: string;
  /** Size in bytes. */
  size: number;
}

export type TrackToKeep = Pick<MediaTrack, "title" | "url"> & Partial<MediaTrack>;

const index = storedValue<OfflineTrack[]>("offline_media_tracks", {
  initial: [],
  read(text) {
    const tracks: unknown = JSON.parse(text);
    if (Array.isArray(tracks)) return tracks;
    throw new Error("The stored value is no list of tracks");
  },
});

type Media = Pick<TrackToKeep, "ID" | "url">;

/** Downloads of tracks and videos for offline use. */
export const multimediaOfflineService = {
  /** Returns the URL of the downloaded file, or else the original URL. */
  async findPlayable(track: Media): Promise<string> {
    return (await multimediaOfflineService.findCopy(track)) ?? track.url;
  },

  /** Returns the URL of the downloaded file, if there is one. */
  async findCopy({ ID = 0, url }: Media): Promise<string | undefined> {
    const tracks = await multimediaOfflineService.listOfflineTracks();
    const copy = tracks.find((track) => isSame(track, { trackId: ID, originalUrl: url }));
    if (!copy) return undefined;
    return mediaFiles.find(copy.localPath).catch((error) => {
      log.failure("Failed to find a media file:", error);
      return undefined;
    });
  },

  async listOfflineTracks(): Promise<OfflineTrack[]> {
    return index.get().catch((error) => {
      log.failure("Failed to read the list of offline media:", error);
      return [];
    });
  },

  /** Reports the progress from 0 to 1 in steps of 5 %. Rejects with a `UserError`. */
  async downloadTrack(track: TrackToKeep, onProgress?: (done: number) => void): Promise<OfflineTrack> {
    const { ID: trackId = 0, title, artist = "", mediaType = "audio", url, thumbnailUrl } = track;
    const { t } = getTranslation();
    if (!isFile(url)) throw new UserError(t("multimedia.offline.directMediaOnly"));
    const name = `${trackId}_${Date.now()}.${findExtension(url, mediaType)}`;
    const { path: localPath, size } = await mediaFiles.keep(url, name, inSteps(onProgress)).catch((error) => {
      log.failure("Failed to download media:", error);
      const status = error instanceof DownloadRefused ? ` (${error.status})` : "";
      throw new UserError(t("multimedia.offline.downloadFailed") + status);
    });
    const kept: OfflineTrack = {
      trackId,
      title,
      artist,
      mediaType,
      localPath,
      originalUrl: url,
      thumbnailUrl: thumbnailUrl || undefined,
      downloadedAt: new Date().toISOString(),
      size,
    };
    let earlier: OfflineTrack[] = [];
    try {
      await index.update((tracks) => {
        earlier = tracks.filter((one) => isSame(one, kept));
        return [...tracks.filter((one) => !isSame(one, kept)), kept];
      });
    } catch (error) {
      earlier = [kept]; // without a record the file would never be deleted
      log.failure("Failed to save the list of offline media:", error);
      throw new UserError(t("multimedia.offline.downloadFailed"));
    } finally {
      for (const { localPath } of earlier) await removeFile(localPath);
    }
    return kept;
  },

  async removeOfflineTrack(localPath: string): Promise<void> {
    await mediaFiles.remove(localPath);
    await index.update((tracks) => tracks.filter((track) => track.localPath !== localPath));
  },
};

const removeFile = (path: string) =>
  mediaFiles.remove(path).catch((error) => log.failure("Failed to remove a media file:", error));

const withoutQuery = (address: string): string => address.split("?", 1)[0] ?? "";

type Named = Pick<OfflineTrack, "trackId" | "originalUrl">;

/**
 * Compares tracks by URL. With an id, the query string is ignored, because hosts renew their signatures daily; without
 * one it may be the only difference.
 */
const isSame = (one: Named, other: Named): boolean =>
  one.originalUrl === other.originalUrl ||
  (one.trackId !== 0 &&
    one.trackId === other.trackId &&
    withoutQuery(one.originalUrl) === withoutQuery(other.originalUrl));

/** Web pages and streaming playlists contain no media data. */
function isFile(address: string): boolean {
  const isStream = /\.(m3u8|mpd)$/i.test(address.split(/[?#]/, 1)[0] ?? "");
  return /^https?:\/\//i.test(address) && !isStream && !isHostedVideo(address);
}

function findExtension(address: string, mediaType: MediaTrack["mediaType"]): string {
  const [, extension] = address.split(/[?#]/, 1)[0]?.match(/\/[^/]*\.([a-z\d]{1,5})$/i) ?? [];
  return extension ?? (mediaType === "audio" ? "mp3" : "mp4");
}

function inSteps(onProgress?: (done: number) => void) {
  let last = -1;
  return (done: number) => {
    const step = Math.floor(done * 20);
    if (step > last) onProgress?.(done);
    last = Math.max(last, step);
  };
}
