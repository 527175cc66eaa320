/*
 * Shows the day as soon as one is known and the state of the read until then. Fetched data takes
 * precedence; while there is none, the stored day that useLastDay returns after 1500 ms fills in,
 * marked as stale. The same day feeds the body and the footer, and the footer is left out once all
 * actions are done.
 */
import banner from "assets/morning_path_bg.jpg";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr, prefetchScreens } from "core/navigation/open";
import { usePolling } from "core/query/usePolling";
import { PictureHeader } from "core/ui/PictureHeader";
import { Screen } from "core/ui/Screen";
import { ReadState } from "core/ui/states";
import { useEffect } from "react";
import { useToday } from "../pathQueries";
import { isDone } from "../pathRecords";
import { Day } from "./Day";
import { NextAction } from "./NextAction";
import { useLastDay } from "./useLastDay";

/** The current day, with the next action. */
export default function PathTrackerHomeScreen() {
  const { t } = useTranslation();
  const today = useToday();
  const lastDay = useLastDay();
  // If the read fails without data, a stored day is still shown in place of the error text.
  const day = today.data ?? lastDay;
  usePolling(today.refetch); // at midnight, and when the device is online again
  // Preloads the next screens, so that a day can be finished offline.
  useEffect(() => prefetchScreens("PathStep", "PathReflection"), []);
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
    <Screen header={header} scroll footer={day && !isDone(day) ? <NextAction day={day} /> : null}>
      {day ? (
        <Day day={day} onRefresh={today.refetch} />
      ) : (
        <ReadState query={today} failedText={t("pathTracker.loadError")} />
      )}
    </Screen>
  );
}
