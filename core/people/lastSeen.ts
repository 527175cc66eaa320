import type { Format } from "core/language/formats";
import { keepWhole } from "core/language/keepWhole";
import type { Translate } from "core/language/useTranslation";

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
    ? t("contacts.lastSeenToday", { time: keepWhole(format.time(seen)) })
    : t("contacts.lastSeenDate", { date: keepWhole(format.dayAndTime(seen)) });
}
