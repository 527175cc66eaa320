/*
 * Shows up to eight seminars of preachers, narrowed by a day and by a switch for dated ones. Both
 * choices are state of this screen and filter the list already read, so changing them sends no new
 * request.
 */
import { useTranslation } from "core/language/useTranslation";
import { writeWallTime } from "core/language/wallTime";
import { ReadPart } from "core/ui/ReadPart";
import { useState } from "react";
import { SadhuSangaLayout } from "../frame/SadhuSangaLayout";
import { OnlyWithDate } from "../seminars/OnlyWithDate";
import { hasDate, useSeminars } from "../seminars/useSeminars";
import { useTraditionHint } from "../useTraditionHint";
import { DayChips } from "./DayChips";
import { ReminderCard } from "./ReminderCard";
import { ScheduleCard } from "./ScheduleCard";

/** Upcoming events of all preachers, by day. */
export default function SadhuSangaScheduleScreen() {
  const { t } = useTranslation();
  const isHinted = useTraditionHint();
  const [isDated, setDated] = useState(true);
  const [day, setDay] = useState("");
  // Asks for 16 although 8 are shown, so the filters have some to spare.
  const { query, seminars = [] } = useSeminars({ ofPreachers: true, max: 16 });
  // The day is compared in the seminar's own timezone: 23:00 there on 2027-01-05 matches
  // "2027-01-05" even if the user's clock already shows the 6th. A chosen day also drops seminars
  // without a date, whatever the switch says. Cutting to 8 comes last, or hidden seminars would
  // use up places.
  const shown = seminars
    .filter((seminar) => !isDated || hasDate(seminar))
    .filter(
      ({ nextAt, service }) =>
        !day || (nextAt !== undefined && writeWallTime(nextAt, service.timezone).startsWith(day)),
    )
    .slice(0, 8);
  return (
    <SadhuSangaLayout tab="schedule" subtitle={t("portal.sadhuSangaSchedule.subtitle")} scroll>
      <DayChips value={day} onChange={setDay} />
      <ReadPart
        title={t("portal.sadhuSangaSchedule.title")}
        end={<OnlyWithDate value={isDated} onChange={setDated} />}
        query={query}
        empty={
          shown.length === 0
            ? t(`portal.sadhuSangaSchedule.empty.${isHinted ? "mathMissing" : "noSeminars"}`)
            : undefined
        }
      >
        {shown.map((seminar) => (
          <ScheduleCard key={seminar.service.id} {...seminar} />
        ))}
      </ReadPart>
      <ReminderCard />
    </SadhuSangaLayout>
  );
}
