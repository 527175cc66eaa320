/*
 * Turns the device's position into a country and city, matching the country with the caller's
 * list. A failure at any step, including a refused permission, is logged and gives undefined.
 */
import { log } from "core/log";
import { areSame } from "core/words";
import { geoLocationService } from "./geoLocationService";
import type { CountryEntry } from "./locationService";

export interface DetectedPlace {
  country: string;
  /** The country's entry in the list of countries, if there is one. */
  countryData?: CountryEntry;
  city: string;
}

export async function detectPlace(
  getCountries: () => Promise<CountryEntry[]>,
): Promise<DetectedPlace | undefined> {
  try {
    const { country, city } = await geoLocationService.detectLocation();
    if (!country) return undefined;
    const countries = await getCountries();
    const entry = countries.find(({ name }) => areSame(name.common, country));
    // The list's spelling replaces the geocoder's if both match; otherwise the detected name
    // stays, without an entry.
    return { country: entry?.name.common ?? country, countryData: entry, city };
  } catch (error) {
    log.failure("[useLocation] Auto-detect failed:", error);
    return undefined;
  }
}
