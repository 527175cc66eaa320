/*
 * Starts downloads and reports on them from a button with three looks: available, running with a
 * percentage, and kept. Progress lives in a shared value outside the component, so each button for
 * the same URL shows it, even one mounted midway. Whether a track is kept comes from a query
 * instead. Results are told in dialogs.
 */
import { failureText } from "core/api/failure";
import { getTranslation, useTranslation } from "core/language/useTranslation";
import { createLiveValue, useLiveValue } from "core/liveValue";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { dialog } from "core/ui/dialog";
import Check from "lucide-react-native/icons/check";
import Download from "lucide-react-native/icons/download";
import { ToolButton } from "../playback/ToolButton";
import { multimediaOfflineService, type TrackToKeep } from "./multimediaOfflineService";
import { isKeptQuery, offlineTracksQuery } from "./offlineTracks";

/** Progress of running downloads from 0 to 1, by URL. They continue when the user leaves the screen. */
const runningDownloads = createLiveValue<Record<string, number>>({});

/** Downloads a track or video for offline use. Shows the progress, and whether it has been downloaded. */
export function DownloadButton({ track }: { track: TrackToKeep }) {
  const { t } = useTranslation();
  // Undefined means that no download is running. 0 is a running download that has just begun, so
  // compare with undefined and don't test for truthiness.
  const done = useLiveValue(runningDownloads)[track.url];
  const { data: isKept = false } = useRead(isKeptQuery(track));
  const isVideo = track.mediaType === "video";
  // Also answers a press on a kept track, which confirms that it's saved instead of downloading
  // again. The translation is fetched at that moment, since a download may end after the button
  // has gone.
  const tellSaved = () =>
    showMessage(
      getTranslation().t(isVideo ? "multimedia.offline.videoSaved" : "multimedia.offline.trackSaved"),
    );
  const download = useAction(() => downloadTrack(track), {
    invalidates: [offlineTracksQuery.queryKey],
    onSuccess: tellSaved,
    onFailure: (error) => tellFailure(error, isVideo),
  });
  // The fraction is rounded to whole percent: 0.426 is shown as 43%.
  return (
    <ToolButton
      icon={isKept ? Check : Download}
      title={done === undefined ? t("multimedia.offline.short") : `${Math.round(done * 100)}%`}
      selected={isKept}
      busy={done !== undefined}
      onPress={isKept ? tellSaved : download.run}
    />
  );
}

async function downloadTrack(track: TrackToKeep): Promise<void> {
  const { url } = track;
  // Reads the current record on each call and copies it, so that parallel downloads keep their
  // entries.
  const showProgress = (done: number) => runningDownloads.set({ ...runningDownloads.get(), [url]: done });
  // Marks the download as running before the service reports any progress, so the button is busy
  // at once.
  showProgress(0);
  try {
    await multimediaOfflineService.downloadTrack(track, showProgress);
  } finally {
    // Runs after failures too, as a leftover entry would keep the button busy. Only this URL is
    // taken out, and other downloads go on.
    const { [url]: _, ...others } = runningDownloads.get();
    runningDownloads.set(others);
  }
}

const showMessage = (message: string) =>
  void dialog.alert({ title: getTranslation().t("multimedia.offline.short"), message });

/**
 * The words for a track or video are handed to failureText together with the error, which decides
 * on the final message.
 */
function tellFailure(error: unknown, isVideo: boolean) {
  const { t } = getTranslation();
  const words = t(isVideo ? "multimedia.offline.videoFailed" : "multimedia.offline.trackFailed");
  showMessage(failureText(error, t, words));
}
