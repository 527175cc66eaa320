/*
 * Shows when a seminar next starts, as day, month and time in the service's own time zone rather
 * than the reader's. The search begins at the current time, and if it finds no start, a text says
 * that the date is pending.
 */
import { useFormat, useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { IconLine } from "core/ui/IconLine";
import CalendarDays from "lucide-react-native/icons/calendar-days";
import { findNextStart } from "../seminarDates";
import type { BookableService } from "../serviceRecords";

/** The next date of a seminar. */
export function NextStart({ service }: { service: BookableService }) {
  const { t } = useTranslation();
  const { placeTime, dayMonthAndTime } = useFormat();
  const start = findNextStart(service, useNow());
  const text = start
    ? placeTime(start, service.timezone, dayMonthAndTime)
    : t("portal.channelDetailsSadhu.seminars.datePending");
  return <IconLine icon={CalendarDays} text={text} isStrong />;
}
