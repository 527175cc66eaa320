/*
 * Checks the list of time zones against the real translations for two languages written in
 * non-Latin scripts.
 */
import { isZone } from "core/language/wallTime";
import { loadPlaceNames } from "core/location/placeNames";
import zones from "core/location/zones.json";
import { listZones } from "./ZoneField";

test.each(["ru", "hi"] as const)(
  "in %s each place has a translated name and is listed once",
  async (language) => {
    const names = await loadPlaceNames(language);
    const places: Record<string, string> = zones;
    const titleOf = (zone: string) => names.whole(places[zone]);
    const options = listZones("Asia/Calcutta", titleOf); // older name that some browsers use
    expect(options[0]).toBe("Asia/Calcutta");
    // Both names have the same title, and the current value is entered first, so its spelling is
    // the one kept.
    expect(options).not.toContain("Asia/Kolkata");
    expect(options.filter((zone) => !isZone(zone))).toEqual([]);
    // A Latin letter in a title means that the place wasn't translated.
    expect(Object.keys(zones).filter((zone) => /[A-Za-z]/.test(titleOf(zone)))).toEqual([]);
  },
);
