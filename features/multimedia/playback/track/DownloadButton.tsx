/*
 * Button that downloads a track through `multimediaOfflineService`, shows the percentage in place
 * of its title meanwhile, and reports the outcome in a dialog.
 */
import { failureText } from "core/api/failure";
import { getTranslation, useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { dialog } from "core/ui/dialog";
import Download from "lucide-react-native/icons/download";
import { useState } from "react";
import type { MediaTrack } from "../../catalogue/mediaRecords";
import { multimediaOfflineService } from "../../offline/multimediaOfflineService";
import { ToolButton } from "./ToolButton";

/** Keeps a track for the time without a line, and tells how much of it has arrived. */
export function DownloadButton({ track }: { track: MediaTrack }) {
  const { t } = useTranslation();
  // Share from 0 to 1, as reported by the download: 0.426 is shown as 43%.
  const [done, setDone] = useState(0);
  const download = useAction(
    () => {
      // Otherwise a second download would begin with the last percentage of the first.
      setDone(0);
      return multimediaOfflineService.downloadTrack(track, setDone);
    },
    { onSuccess: () => tell(getTranslation().t("multimedia.offline.trackSaved")), onFailure: tellFailure },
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

/**
 * Takes the translation from `getTranslation`, because hooks can't be called in callbacks that run
 * after rendering.
 */
const tell = (message: string) =>
  void dialog.alert({ title: getTranslation().t("multimedia.offline.short"), message });

function tellFailure(error: unknown) {
  const { t } = getTranslation();
  tell(failureText(error, t, t("multimedia.offline.trackFailed")));
}
