import { UserError } from "core/api/failure";
import { getTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { storedValue } from "core/storage/storedValue";
import { mediaFiles } from "platform/mediaFiles";
import { DownloadRefused } from "platform/mediaFolder";
import type { MediaTrack } from "../catalogue/mediaRecords";
import { isHostedVideo } from "../hostedVideos";

/** A sound or video that this device keeps. */
export interface OfflineTrack {
  /** 0 for one that had no number. Episodes count for themselves, so the address belongs to it. */
  trackId: number;
  title: string;
  artist: string;
  mediaType: MediaTrack["mediaType"];
  /** Names the record and its file. */
  localPath: string;
  originalUrl: string;
  thumbnailUrl?: string;
  downloadedAt: string;
  /** In bytes. */
  size: number;
}

export type TrackToKeep = Pick<MediaTrack, "title" | "url"> & Partial<MediaTrack>;

const index = storedValue<OfflineTrack[]>("offline_media_tracks", {
  initial: [],
  read(text) {
    const tracks: unknown = JSON.parse(text);
    if (Array.isArray(tracks)) return tracks;
    throw new Error("This is no list of tracks");
  },
});

let sweeping: Promise<void> | undefined;

/**
 * Deletes files without a record, once while the app runs: earlier versions left half a file behind when the app was closed
 * during a download. It has to end before the first download begins, whose file has no record yet.
 */
function sweep(): Promise<void> {
  sweeping ??= index
    .get()
    .then((tracks) => mediaFiles.keepOnly(tracks.map(({ localPath }) => localPath)))
    .catch((error) => log.failure("Failed to remove incomplete media files:", error));
  return sweeping;
}

type Media = Pick<TrackToKeep, "ID" | "url">;

/** Sounds and videos for the time without a line. */
export const multimediaOfflineService = {
  /** Where a sound or a video plays now. What this device keeps needs no line. */
  async findPlayable(track: Media): Promise<string> {
    return (await multimediaOfflineService.findCopy(track)) ?? track.url;
  },

  /** Where the copy of a sound or a video plays, if this device keeps one. */
  async findCopy({ ID = 0, url }: Media): Promise<string | undefined> {
    const tracks = await multimediaOfflineService.listOfflineTracks();
    const copy = tracks.find((track) => isSame(track, { trackId: ID, originalUrl: url }));
    if (!copy) return undefined;
    return mediaFiles.find(copy.localPath).catch((error) => {
      log.failure("Failed to look for a media file:", error);
      return undefined;
    });
  },

  async listOfflineTracks(): Promise<OfflineTrack[]> {
    void sweep();
    return index.get().catch((error) => {
      log.failure("Failed to read the list of offline media:", error);
      return [];
    });
  },

  /** Tells the share that has arrived, from 0 to 1, in steps of 5 %. Fails with a text for the user. */
  async downloadTrack(track: TrackToKeep, onProgress?: (done: number) => void): Promise<OfflineTrack> {
    const { ID: trackId = 0, title, artist = "", mediaType = "audio", url, thumbnailUrl } = track;
    const { t } = getTranslation();
    if (!isFile(url)) throw new UserError(t("multimedia.offline.directMediaOnly"));
    await sweep();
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
      earlier = [kept]; // nobody would ever find it
      log.failure("Failed to write the list of offline media:", error);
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

/** Hosts sign their addresses anew each day, after the "?". Without a number, what stands there may be all that tells two apart. */
const isSame = (one: Named, other: Named): boolean =>
  one.originalUrl === other.originalUrl ||
  (one.trackId !== 0 &&
    one.trackId === other.trackId &&
    withoutQuery(one.originalUrl) === withoutQuery(other.originalUrl));

/** Pages and the playlists of streams hold no sound themselves. */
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
