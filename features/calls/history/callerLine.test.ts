/*
 * Checks which parts of a caller's line appear together, with the real Russian texts and place
 * names. Languages and names load asynchronously, so they are awaited before describeCaller, which
 * is synchronous.
 */
import { getFormat } from "core/language/formats";
import { changeLanguage, textsReady } from "core/language/i18n";
import { getTranslation } from "core/language/useTranslation";
import { loadPlaceNames } from "core/location/placeNames";
import { describeCaller } from "./callerLine";

beforeAll(async () => {
  await textsReady();
  await changeLanguage("ru");
});

const now = new Date(2027, 0, 5, 14, 0).getTime();
const minutesAgo = (minutes: number) => new Date(now - minutes * 60_000).toISOString();

// Four minutes ago still counts as online, five doesn't. The city gives way to a known activity
// and returns when lastSeen can't be parsed.
test.each([
  [{ nickname: "vera", lastSeen: minutesAgo(4), city: "Пермь" }, "@vera · в сети"],
  [{ lastSeen: minutesAgo(5) }, "был(а) сегодня в 13:55"],
  [{ lastSeen: minutesAgo(24 * 60) }, "был(а) 4 янв., 14:00"],
  [{ nickname: "vera", lastSeen: "never", city: "Пермь" }, "@vera · Пермь"],
  [{ country: "Russia", city: "Perm" }, "Пермь, Россия"],
  [{}, ""],
])("describes %j", async (person, line) => {
  const { t } = getTranslation("ru");
  const names = await loadPlaceNames("ru");
  const shown = describeCaller({ ID: 7, ...person }, now, t, getFormat("ru"), names);
  expect(shown.replaceAll("\u00A0", " ")).toBe(line);
});
