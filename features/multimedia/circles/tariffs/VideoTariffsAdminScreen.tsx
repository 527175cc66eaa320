import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { IconButton } from "core/ui/IconButton";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { showProblem } from "core/ui/showProblem";
import Plus from "lucide-react-native/icons/plus";
import { useState } from "react";
import { View } from "react-native";
import type { VideoTariff } from "../circleRecords";
import { circlesKeys } from "../circlesQueries";
import { videoCirclesService } from "../videoCirclesService";
import { TariffRow } from "./TariffRow";
import { TariffSheet } from "./TariffSheet";

/** Lets staff edit the prices of boosts. */
export default function VideoTariffsAdminScreen() {
  const { t } = useTranslation();
  const { query, refetch } = useTariffs();
  const [edited, setEdited] = useState<VideoTariff | "new">();
  /** Closes the sheet, unless another one has been opened meanwhile. */
  const finish = async (saved: VideoTariff | "new") => {
    setEdited((now) => (now === saved ? undefined : now));
    await refetch();
    await dialog.alert({ title: t("common.success"), message: t("videoTariffs.successSave") });
  };
  return (
    <Screen
      title={t("videoTariffs.title")}
      actions={
        <IconButton icon={Plus} label={t("videoTariffs.newTariff")} onPress={() => setEdited("new")} />
      }
    >
      <PagedList
        query={{ ...query, refetch }}
        items={query.data}
        renderItem={(tariff) => <TariffRow tariff={tariff} onEdit={() => setEdited(tariff)} />}
        failedText={t("videoTariffs.errorLoad")}
        empty={<View />}
      />
      {edited ? (
        <TariffSheet
          key={edited === "new" ? edited : edited.id}
          tariff={edited === "new" ? undefined : edited}
          onSaved={() => finish(edited)}
          onClose={() => setEdited(undefined)}
        />
      ) : null}
    </Screen>
  );
}

function useTariffs() {
  const { t } = useTranslation();
  const query = useRead({
    queryKey: circlesKeys.tariffs(useUserId()),
    queryFn: videoCirclesService.getVideoTariffs,
    staleTime: 0,
  });
  const refetch = async () => {
    const { isError, data } = await query.refetch();
    if (isError && data) await showProblem(t("videoTariffs.errorLoad"));
  };
  return { query, refetch };
}
