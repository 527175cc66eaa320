import banner from "assets/morning_path_bg.jpg";
import { useTranslation } from "core/language/useTranslation";
import { fetchAhead, goBackOr } from "core/navigation/open";
import { useKeptFresh } from "core/query/useKeptFresh";
import { PictureHeader } from "core/ui/PictureHeader";
import { Screen } from "core/ui/Screen";
import { ReadState } from "core/ui/states";
import { useEffect } from "react";
import { useToday } from "../pathQueries";
import { isDone } from "../pathRecords";
import { Day } from "./Day";
import { NextMove } from "./NextMove";
import { useLastDay } from "./useLastDay";

/** Where somebody stands today, and the one thing that comes next. */
export default function PathTrackerHomeScreen() {
  const { t } = useTranslation();
  const today = useToday();
  const lastDay = useLastDay();
  const day = today.data ?? lastDay;
  useKeptFresh(today.refetch); // midnight passes, and lines come back
  // A day that began with a line can be finished without one.
  useEffect(() => fetchAhead("PathStep", "PathReflection"), []);
  const header = (
    <PictureHeader
      picture={banner}
      position="top"
      title={t("pathTracker.title")}
      detail={t("pathTracker.subtitle")}
      isTall
      onBack={() => goBackOr("Portal")}
    />
  );
  return (
    <Screen header={header} scroll footer={day && !isDone(day) ? <NextMove day={day} /> : null}>
      {day ? (
        <Day day={day} onRefresh={today.refetch} />
      ) : (
        <ReadState query={today} failedText={t("pathTracker.loadError")} />
      )}
    </Screen>
  );
}
