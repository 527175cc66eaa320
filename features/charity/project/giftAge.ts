/*
 * Turns the time since a donation into minutes, hours or days, rounding down at each step: 1500
 * minutes are 25 hours and read as 1 day.
 */
import type { Translate } from "core/language/useTranslation";

/** Age of a donation as text. */
export function formatAge(createdAt: string, now: number, t: Translate): string {
  const minutes = Math.floor((now - Date.parse(createdAt)) / 60_000);
  const hours = Math.floor(minutes / 60);
  // The negated form also catches NaN from an unreadable date, besides times in the future.
  if (!(minutes >= 1)) return t("charity.feed.now");
  if (minutes < 60) return t("charity.feed.minutes", { count: minutes });
  if (hours < 24) return t("charity.feed.hours", { count: hours });
  return t("charity.feed.days", { count: Math.floor(hours / 24) });
}
