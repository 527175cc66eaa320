import { failureText } from "core/api/failure";
import { getTranslation, useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { dialog } from "core/ui/dialog";
import Check from "lucide-react-native/icons/check";
import Download from "lucide-react-native/icons/download";
import { useState } from "react";
import { ToolButton } from "../playback/ToolButton";
import { multimediaOfflineService, type TrackToKeep } from "./multimediaOfflineService";
import { isKeptQuery, offlineTracksQuery } from "./offlineTracks";

/** Downloads a track or video for offline use. Shows the progress, and whether it has been downloaded. */
export function DownloadButton({ track }: { track: TrackToKeep }) {
  const { t } = useTranslation();
  const [done, setDone] = useState(0);
  const { data: isKept = false } = useRead(isKeptQuery(track));
  const isVideo = track.mediaType === "video";
  const tellSaved = () =>
    showMessage(
      getTranslation().t(isVideo ? "multimedia.offline.videoSaved" : "multimedia.offline.trackSaved"),
    );
  const download = useAction(
    () => {
      setDone(0);
      return multimediaOfflineService.downloadTrack(track, setDone);
    },
    {
      invalidates: [offlineTracksQuery.queryKey],
      onSuccess: tellSaved,
      onFailure: (error) => tellFailure(error, isVideo),
    },
  );
  return (
    <ToolButton
      icon={isKept ? Check : Download}
      title={download.isRunning ? `${Math.round(done * 100)}%` : t("multimedia.offline.short")}
      selected={isKept}
      busy={download.isRunning}
      onPress={isKept ? tellSaved : download.run}
    />
  );
}

const showMessage = (message: string) =>
  void dialog.alert({ title: getTranslation().t("multimedia.offline.short"), message });

function tellFailure(error: unknown, isVideo: boolean) {
  const { t } = getTranslation();
  const words = t(isVideo ? "multimedia.offline.videoFailed" : "multimedia.offline.trackFailed");
  showMessage(failureText(error, t, words));
}
