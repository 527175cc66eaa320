/*
 * Loads the week's summary and shows it as a card of totals, followed by a card with one row for
 * each day. Until the data is there, `ReadState` stands in for both cards and reports a failed
 * load, while the header is already visible.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Header } from "core/ui/Header";
import { ProgressBar } from "core/ui/ProgressBar";
import { Screen } from "core/ui/Screen";
import { ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { useWeek } from "../pathQueries";
import { WeekDay } from "./WeekDay";

/** Summary of the last seven days. */
export default function PathWeeklySummaryScreen() {
  const { t } = useTranslation();
  const query = useWeek();
  const week = query.data;
  // Stays `undefined` until the week is loaded, so the header first appears without a range.
  const range = week && t("pathTracker.weeklyRange", { from: week.fromDate, to: week.toDate });
  // `completionRate` is a percentage: 57.14 is rounded to 57 for the text and divided by 100 to
  // 0.5714 for the bar. A week with an empty `days` list gets no second card, but its totals are
  // still shown.
  return (
    <Screen header={<Header title={t("pathTracker.weeklyTitle")} detail={range} />} scroll>
      {week ? (
        <>
          <Card style={{ gap: 12 }}>
            <Text kind="title">
              {t("pathTracker.weeklyCompletionRate", { rate: Math.round(week.completionRate) })}
            </Text>
            <ProgressBar label={t("pathTracker.weeklyTitle")} progress={week.completionRate / 100} />
            <Text>
              {t("pathTracker.weeklyCounts", {
                completed: week.completedDays,
                assigned: week.assignedDays,
                checkins: week.checkinDays,
              })}
            </Text>
            <Text>{t("pathTracker.streak", { current: week.streakCurrent, best: week.streakBest })}</Text>
            <Text tone="secondary">{week.gentleSummary}</Text>
          </Card>
          {week.days.length > 0 ? (
            <Card style={{ gap: 4 }}>
              {week.days.map((day) => (
                <WeekDay key={day.date} day={day} />
              ))}
            </Card>
          ) : null}
        </>
      ) : (
        <ReadState query={query} failedText={t("pathTracker.weeklyLoadError")} />
      )}
    </Screen>
  );
}
