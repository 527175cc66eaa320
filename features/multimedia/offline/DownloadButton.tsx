import { failureText } from "core/api/failure";
import { getTranslation, useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { dialog } from "core/ui/dialog";
import Download from "lucide-react-native/icons/download";
import { useState } from "react";
import { ToolButton } from "../playback/ToolButton";
import { multimediaOfflineService, type TrackToKeep } from "./multimediaOfflineService";

/** Keeps a sound or a video for the time without a line, and tells how much of it has arrived. */
export function DownloadButton({ track }: { track: TrackToKeep }) {
  const { t } = useTranslation();
  const [done, setDone] = useState(0);
  const isVideo = track.mediaType === "video";
  const download = useAction(
    () => {
      setDone(0);
      return multimediaOfflineService.downloadTrack(track, setDone);
    },
    {
      onSuccess: () =>
        tell(getTranslation().t(isVideo ? "multimedia.offline.videoSaved" : "multimedia.offline.trackSaved")),
      onFailure: (error) => tellFailure(error, isVideo),
    },
  );
  return (
    <ToolButton
      icon={Download}
      title={download.isRunning ? `${Math.round(done * 100)}%` : t("multimedia.offline.short")}
      busy={download.isRunning}
      onPress={download.run}
    />
  );
}

const tell = (message: string) =>
  void dialog.alert({ title: getTranslation().t("multimedia.offline.short"), message });

function tellFailure(error: unknown, isVideo: boolean) {
  const { t } = getTranslation();
  const words = t(isVideo ? "multimedia.offline.videoFailed" : "multimedia.offline.trackFailed");
  tell(failureText(error, t, words));
}
