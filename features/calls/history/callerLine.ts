/*
 * Builds one line from up to two parts: the nickname, then either the activity or the place. The
 * texts, formats and place names are passed in, so the function neither loads nor waits.
 */
import type { Contact } from "core/directory/contact";
import type { Format } from "core/language/formats";
import type { Translate } from "core/language/useTranslation";
import type { PlaceNames } from "core/location/placeNames";
import { resolveUserNicknameLabel } from "core/people/displayNames";
import { describeLastSeen, isOnline } from "core/people/lastSeen";

/** Nickname and last activity. If the latter is unknown, nickname and place. */
export function describeCaller(
  person: Contact,
  now: number,
  t: Translate,
  format: Format,
  names: PlaceNames,
): string {
  const nickname = resolveUserNicknameLabel({ nickname: person.nickname });
  const place = names.place(person);
  const presence = isOnline(person, now) ? t("calls.onlineNow") : describeLastSeen(person, now, t, format);
  // An empty presence lets the place through. Empty parts are dropped before joining, so a lone
  // nickname has no trailing dot.
  return [nickname, presence || place].filter(Boolean).join(" · ");
}
