/*
 * Summarises a day in one card: date, trail of actions, streak and unlock progress, with a note if
 * the day is finished or stale.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { IconLine } from "core/ui/IconLine";
import { ProgressBar } from "core/ui/ProgressBar";
import { Text } from "core/ui/Text";
import Compass from "lucide-react-native/icons/compass";
import Flame from "lucide-react-native/icons/flame";
import { isDone, type PathToday } from "../pathRecords";
import { DayTrail } from "./DayTrail";

export function StatusCard({ day }: { day: PathToday }) {
  const { t } = useTranslation();
  // A missing state, or a number left out of it, counts as 0. The progress bar below relies on
  // this: a total of 0 gives 0 without a division, while 3 of 12 gives 0.25.
  const { streakCurrent = 0, streakBest = 0, unlockCount = 0, unlockTotal = 0 } = day.state ?? {};
  const unlocked = t("pathTracker.unlockProgress", { current: unlockCount, total: unlockTotal });
  return (
    <Card style={{ gap: 14 }}>
      <Text kind="heading">{t("pathTracker.dayStatus", { date: day.date })}</Text>
      <DayTrail day={day} />
      {isDone(day) ? <Text kind="strong">{t("pathTracker.dayDone")}</Text> : null}
      <IconLine icon={Flame} text={t("pathTracker.streak", { current: streakCurrent, best: streakBest })} />
      <IconLine icon={Compass} text={unlocked} />
      <ProgressBar label={unlocked} progress={unlockTotal && unlockCount / unlockTotal} />
      {day.isStale ? (
        <Text kind="label" tone="warning">
          {t("pathTracker.offlineCached")}
        </Text>
      ) : null}
    </Card>
  );
}
