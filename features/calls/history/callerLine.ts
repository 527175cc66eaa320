import type { Contact } from "core/directory/contact";
import type { Format } from "core/language/formats";
import type { Translate } from "core/language/useTranslation";
import { resolveUserNicknameLabel } from "core/people/displayNames";

const onlineFor = 300_000;

export function isOnline(person: Contact, now: number): boolean {
  return now - Date.parse(person.lastSeen ?? "") < onlineFor;
}

/** Tells who it is and when they were here; where nobody knows when, tells where they live. */
export function describeCaller(person: Contact, now: number, t: Translate, format: Format): string {
  const nickname = resolveUserNicknameLabel({ nickname: person.nickname });
  const place = [person.country, person.city].filter(Boolean).join(", ");
  return [nickname, describePresence(person, now, t, format) || place].filter(Boolean).join(" · ");
}

function describePresence(person: Contact, now: number, t: Translate, format: Format): string {
  if (isOnline(person, now)) return t("calls.onlineNow");
  const seen = new Date(person.lastSeen ?? "");
  if (Number.isNaN(seen.getTime())) return "";
  return seen.toDateString() === new Date(now).toDateString()
    ? t("contacts.lastSeenToday", { time: format.time(seen) })
    : t("contacts.lastSeenDate", { date: format.dayAndTime(seen) });
}

/** The colour that stands in for a person's picture, always the same for the same name. */
export function stringToColor(name: string): string {
  let hash = 0;
  for (let at = 0; at < name.length; at++) hash = (name.charCodeAt(at) + Math.imul(hash, 31)) | 0;
  return `#${(hash & 0xffffff).toString(16).toUpperCase().padStart(6, "0")}`;
}
