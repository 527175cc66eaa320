/*
 * Looks up countries and their cities in three stages: the list kept on the device, the public
 * service, then the built-in table. The `find...` methods do the first two and store what they
 * fetch; the `get...` methods wrap them and turn an error into built-in data, which isn't stored,
 * so the next call tries the service again. Storage problems are only logged and never stop a
 * lookup. Cities take two requests, as GeoNames needs a country code that the countries service
 * has to supply first.
 */
import { apiClient } from "core/api/apiClient";
import { ifThere } from "core/api/failure";
import { list, many, shape, text } from "core/api/records";
import { log } from "core/log";
import { type StoredValue, storedValue } from "core/storage/storedValue";
import { buildValue } from "platform/buildValues";
import { getFallbackCities, getFallbackCountries } from "./builtInPlaces";

const countriesUrl = buildValue("COUNTRIES_URL") || "https://restcountries.com";
const geoNamesUrl = buildValue("GEONAMES_URL") || "https://secure.geonames.org";
const geoNamesUser = buildValue("GEONAMES_USERNAME") || "demo";
const outside = { __skipAuthSession: true, timeout: 10_000 };

const keptCountries = storedValue<CountryEntry[]>("@zovad_countries_cache", {
  initial: [],
  read: (stored) => list(JSON.parse(stored), readCountry),
});
const keptCities = storedValue<Record<string, string[]>>("@zovad_cities_cache", {
  initial: {},
  // Stored "null" is read as an empty record, so that lookups by country still work.
  read: (stored) => JSON.parse(stored) ?? {},
});

/**
 * Countries and their cities, cached on the device. `getCountries` and `getCities` fall back to a built-in list;
 * `findCountries` and `findCities` throw if the services can't be reached.
 */
export const locationService = {
  getCountries: (): Promise<CountryEntry[]> => locationService.findCountries().catch(getFallbackCountries),
  getCities: (country: string): Promise<string[]> =>
    locationService.findCities(country).catch(() => getFallbackCities(country)),

  async findCountries(): Promise<CountryEntry[]> {
    const kept = await read(keptCountries, "[Location] Failed to read countries cache:");
    // An empty list counts as nothing stored, and that is also the initial value.
    if (kept?.length) {
      log.info(`[Location] Using cached countries: ${kept.length}`);
      return kept;
    }
    try {
      const countries = await fetchCountries();
      // The second handler takes care of a failed write here. Without it the error would reach the
      // `catch` below, and the countries just fetched would be lost.
      await keptCountries.set(countries).then(
        () => log.info(`[Location] Countries loaded and cached: ${countries.length}`),
        (error) => log.failure("[Location] Failed to cache countries:", error),
      );
      return countries;
    } catch (error) {
      log.failure("[Location] Error fetching countries (using fallback):", error);
      throw error;
    }
  },

  async findCities(country: string): Promise<string[]> {
    const kept = await read(keptCities, "[Location] Failed to read cities cache:");
    // An empty list passes this check too, so a country for which no cities were found isn't
    // requested again until the cache is cleared.
    if (kept?.[country]) return kept[country];
    try {
      const found = await fetchCities(country);
      // An empty result is a final answer, not a failure, so the built-in cities are stored in its
      // place. Errors skip this step and leave the cache as it was.
      const cities = found.length > 0 ? found : getFallbackCities(country);
      await locationService.cacheCities(country, cities);
      return cities;
    } catch (error) {
      log.failure("[Location] Error fetching cities (using fallback):", error);
      throw error;
    }
  },

  async cacheCities(country: string, cities: string[]): Promise<void> {
    // All countries share one stored record, so the new list is merged into it; setting it
    // directly would drop the cities of the others.
    await keptCities
      .update((kept) => ({ ...kept, [country]: cities }))
      .catch((error) => log.failure("[Location] Failed to cache cities:", error));
  },

  getFallbackCountries,
  getFallbackCities,

  async clearCache(): Promise<void> {
    try {
      await Promise.all([keptCountries.remove(), keptCities.remove()]);
      log.info("[Location] Cache cleared");
    } catch (error) {
      log.failure("[Location] Failed to clear cache:", error);
    }
  },
};

/**
 * Turns a failed read into undefined, which both callers treat like an empty cache and go on to
 * the service.
 */
function read<Value>(stored: StoredValue<Value>, failed: string): Promise<Value | undefined> {
  return stored.get().catch((error) => {
    log.failure(failed, error);
    return undefined;
  });
}

/** Names are always in English. */
export type CountryEntry = ReturnType<typeof readCountry>;
const readCountry = shape({
  name: shape({ common: text }),
  capital: many(text),
});

async function fetchCountries(): Promise<CountryEntry[]> {
  const { data } = await apiClient.get(`${countriesUrl}/v3.1/all`, {
    query: { fields: "name,capital" },
    ...outside,
  });
  const countries = list(data, readCountry);
  // Without this error an empty list would be returned as a success, and `getCountries` wouldn't
  // fall back to the built-in one.
  if (countries.length === 0) throw new Error("Invalid data format from countries API");
  return countries.sort((one, other) => one.name.common.localeCompare(other.name.common));
}

/** Empty if the country is unknown or has no cities. Throws if the services can't be reached. */
async function fetchCities(country: string): Promise<string[]> {
  const code = await findCountryCode(country);
  if (!code) return [];
  const query = { country: code, featureClass: "P", maxRows: 100, username: geoNamesUser };
  const { data } = await apiClient.get(`${geoNamesUrl}/searchJSON`, { query, ...outside });
  // With an exceeded quota the service responds with a 200 that holds only a message.
  if (!Array.isArray(data.geonames)) throw new Error("No places in the GeoNames response");
  // The set removes places that share a name before sorting: Puri, Agra, Puri becomes Agra, Puri.
  return [...new Set(list(data.geonames, ({ name }) => text(name)))].sort();
}

/**
 * For "India" the exact match gives "IN", even if it isn't first. Without an exact match the first
 * entry is used, and without entries the code is "", for which `fetchCities` returns an empty list
 * without asking GeoNames.
 */
async function findCountryCode(country: string): Promise<string> {
  const address = `${countriesUrl}/v3.1/name/${encodeURIComponent(country)}`;
  const answer = await ifThere(apiClient.get(address, { query: { fields: "name,cca2" }, ...outside }));
  const found = list(answer?.data, ({ name, cca2 }) => ({ name: text(name?.common), code: text(cca2) }));
  // The service also matches parts of names: "India" in "British Indian Ocean Territory".
  return (found.find(({ name }) => name === country) ?? found[0])?.code ?? "";
}
