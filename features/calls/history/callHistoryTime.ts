/*
 * Turns a timestamp into a day label and a clock time, taking "now" from the caller so that the
 * result depends on no hidden clock.
 */
import { getFormat } from "core/language/formats";
import type { Language } from "core/language/languages";
import { getTranslation } from "core/language/useTranslation";

/** "Today, 14:05", "Yesterday, 14:05", else "05 Jan, 14:05". */
export function formatCallHistoryTime(timestamp: string, language: Language, now: number): string {
  const date = new Date(timestamp);
  if (Number.isNaN(date.getTime())) return "";
  const { time, paddedDay } = getFormat(language);
  const { t } = getTranslation(language);
  const yesterday = new Date(now);
  // Steps back a calendar day, not 24 hours. On 1 March, day 0 rolls over to the last day of
  // February.
  yesterday.setDate(yesterday.getDate() - 1);
  const isOn = (day: Date) => date.toDateString() === day.toDateString();
  const day = isOn(new Date(now)) ? t("chat.today") : isOn(yesterday) ? t("chat.yesterday") : paddedDay(date);
  return `${day}, ${time(date)}`;
}
