/*
 * Checks how a provider's mode and reason select a notice, and where the texts for an event and a
 * month differ. Unknown reasons get the general notice of their mode; an unknown mode gets none.
 */
import { getEkadashiProviderDetailKey, getEkadashiProviderNoticeKey } from "./providerNotice";

test.each([
  ["db_imported", "anything", undefined],
  ["db_curated", "", "dbCurated"],
  ["db_missing", "location_required", "cityRequiredForImport"],
  ["db_missing", "import_running", "importRunning"],
  ["db_missing", "never_heard_of", "dbMissing"],
  ["fallback", "no_live_source_configured", "noLiveSource"],
  ["fallback", "iskcon_live_fetch_failed_504", "liveUnavailable"],
  ["fallback", "", "fallbackActive"],
  ["of_tomorrow", "import_running", undefined],
])("%s, %s: %s", (mode, reason, notice) => {
  // Stays undefined for rows without a notice, so one comparison covers both outcomes.
  const key = notice && `portal.ekadashiCalendar.providerNotices.${notice}`;
  expect(getEkadashiProviderNoticeKey({ mode, reason })).toBe(key);
});

test("an event names its published source, a whole month doesn't", () => {
  // The table's first row expects no month notice for this same mode.
  const published = { mode: "db_imported", reason: "" };
  expect(getEkadashiProviderDetailKey(published)).toBe("portal.ekadashiCalendar.providerNotices.dbImported");
  expect(getEkadashiProviderDetailKey(undefined)).toBeUndefined();
});
