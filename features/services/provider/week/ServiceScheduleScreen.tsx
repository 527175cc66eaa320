/*
 * Shows the weekly schedule editor of a service, or an empty state if its id is missing or 0. The
 * editor loads the week with useWeekForm and shows the state of the query until there are values.
 * Then the day and session cards edit one shared form, while the tabs and the preview read the
 * same week, so an edit shows in all of them before it is saved.
 */
import { useTranslation } from "core/language/useTranslation";
import { Header } from "core/ui/Header";
import { IconButton } from "core/ui/IconButton";
import { Empty, ReadState } from "core/ui/states";
import Save from "lucide-react-native/icons/save";
import { useState } from "react";
import { ServicesScreen } from "../../ServicesScreen";
import type { WeekDay } from "../../serviceRecords";
import { DayCard } from "./DayCard";
import { DayTabs } from "./DayTabs";
import { SessionCard } from "./SessionCard";
import { useWeekForm } from "./useWeekForm";
import { WeekPreview } from "./WeekPreview";
import { ZoneNote } from "./ZoneNote";

interface Props {
  serviceId: number;
}

/** Weekly schedule of a service. */
export default function ServiceScheduleScreen({ serviceId }: Props) {
  const { t } = useTranslation();
  // The editor is a component of its own because its hooks can't follow a conditional return.
  if (serviceId) return <WeekEditor serviceId={serviceId} />;
  return (
    <ServicesScreen title={t("portal.serviceSchedule.headerTitle")}>
      <Empty title={t("portal.serviceSchedule.alerts.serviceMissing")} />
    </ServicesScreen>
  );
}

function WeekEditor({ serviceId }: Props) {
  const { t } = useTranslation();
  // Kept outside the form, so that switching tabs is not an edit of the schedule.
  const [day, setDay] = useState<WeekDay>("monday");
  const { values: week, change, save, query } = useWeekForm(serviceId);
  const header = (
    <Header
      title={t("portal.serviceSchedule.headerTitle")}
      detail={t("portal.serviceSchedule.headerSubtitle")}
      actions={
        <IconButton
          filled
          icon={Save}
          label={t("common.save")}
          onPress={save.run}
          busy={save.isRunning}
          disabled={!week}
        />
      }
    />
  );
  if (!week)
    return (
      <ServicesScreen header={header}>
        <ReadState query={query} />
      </ServicesScreen>
    );
  // Built after the check above, so the cards can rely on values being present. The key on DayCard
  // remounts it for each day, so a time picker opened for Monday doesn't carry over to Tuesday's
  // windows.
  const form = { values: week, change };
  return (
    <ServicesScreen header={header} scroll>
      <DayTabs week={week} value={day} onChange={setDay} />
      <DayCard key={day} day={day} form={form} />
      <ZoneNote serviceId={serviceId} />
      <SessionCard form={form} />
      <WeekPreview week={week} />
    </ServicesScreen>
  );
}
