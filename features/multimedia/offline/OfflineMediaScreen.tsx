/*
 * Lists the downloaded tracks and videos from offlineTracksQuery, the same query that
 * DownloadButton and OfflineRow invalidate after a change.
 */
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import Download from "lucide-react-native/icons/download";
import { OfflineRow } from "./OfflineRow";
import { offlineTracksQuery } from "./offlineTracks";

/** Downloaded media that can be played offline. */
export default function OfflineMediaScreen() {
  const { t } = useTranslation();
  const tracks = useRead(offlineTracksQuery);
  // Rows are keyed by local path, which is also what OfflineRow uses to remove a file, so a row
  // stays tied to its download when others disappear.
  return (
    <Screen title={t("multimedia.offline.title")} variant="media">
      <PagedList
        query={tracks}
        items={tracks.data}
        keyOf={({ localPath }) => localPath}
        renderItem={(track) => <OfflineRow track={track} />}
        empty={<Empty icon={Download} title={t("multimedia.offline.empty")} />}
      />
    </Screen>
  );
}
