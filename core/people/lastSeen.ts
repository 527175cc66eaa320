import type { Format } from "core/language/formats";
import type { Translate } from "core/language/useTranslation";
import { withoutLineBreaks } from "core/language/withoutLineBreaks";

const onlineFor = 300_000;

/** Whether the user was active in the last five minutes. Get `now` from `useNow`. */
export function isOnline({ lastSeen = "" }: { lastSeen?: string }, now: number): boolean {
  return now - Date.parse(lastSeen) < onlineFor;
}

/** "last seen today at 13:55", or "" if unknown. */
export function describeLastSeen(
  { lastSeen = "" }: { lastSeen?: string },
  now: number,
  t: Translate,
  format: Format,
): string {
  const seen = new Date(lastSeen);
  if (Number.isNaN(seen.getTime())) return "";
  return seen.toDateString() === new Date(now).toDateString()
    ? t("contacts.lastSeenToday", { time: withoutLineBreaks(format.time(seen)) })
    : t("contacts.lastSeenDate", { date: withoutLineBreaks(format.dayAndTime(seen)) });
}
