import { getFormat } from "core/language/formats";
import type { Language } from "core/language/languages";
import { getTranslation } from "core/language/useTranslation";

const minute = 60_000;

/** Returns "5 min ago", "3 hr ago" or "6 d ago", and the date after a week. Take `now` from `useNow`. */
export function relativeTime(time: number, language: Language, now: number): string {
  const { t } = getTranslation(language);
  const minutes = Math.floor((now - time) / minute);
  const hours = Math.floor(minutes / 60);
  const days = Math.floor(hours / 24);
  if (minutes < 1) return t("notifications.ago.now");
  if (hours < 1) return t("notifications.ago.minutes", { count: minutes });
  if (days < 1) return t("notifications.ago.hours", { count: hours });
  return days < 7 ? t("notifications.ago.days", { count: days }) : getFormat(language).shortDay(time);
}
