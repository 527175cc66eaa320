import { queryOptions, type UseQueryResult, useQueryClient } from "@tanstack/react-query";
import { useRead } from "core/query/useRead";
import { useState } from "react";
import { detectPlace } from "./detectPlace";
import { locationService } from "./locationService";

// Both services have cached or built-in data, so they run offline, too.
const countriesQuery = queryOptions({
  queryKey: ["countries"],
  queryFn: () => locationService.findCountries(),
  networkMode: "always",
});
const citiesQuery = (country: string) =>
  queryOptions({
    queryKey: ["cities", country],
    queryFn: () => locationService.findCities(country),
    networkMode: "always",
    enabled: country !== "",
  });

/** Returns the built-in places after the first error, until the service responds. */
function fillIn<Place>(query: UseQueryResult<Place[]>, builtIn: () => Place[]) {
  const { data, isLoading, failureCount, errorUpdateCount } = query;
  const hasFailed = failureCount + errorUpdateCount > 0;
  return { data: data ?? (hasFailed ? builtIn() : []), isLoading: isLoading && !hasFailed };
}

/** Cities of one country, for fields that depend on a country field. */
export const useCities = (country: string) =>
  fillIn(useRead(citiesQuery(country)), () => locationService.getFallbackCities(country));

/**
 * For forms with a country and a city field: all countries, and the cities of the country last passed to `fetchCities`.
 */
export function useLocation() {
  const cache = useQueryClient();
  const [country, setCountry] = useState("");
  const [ownCities, setCitiesData] = useState<string[]>();
  const reading = useRead(countriesQuery);
  const countries = fillIn(reading, locationService.getFallbackCountries);
  const cities = useCities(country);

  return {
    countriesData: countries.data,
    citiesData: ownCities ?? cities.data,
    loadingCountries: countries.isLoading,
    loadingCities: cities.isLoading,

    async fetchCountries() {
      await reading.refetch();
    },

    async fetchCities(name: string) {
      setCitiesData(undefined);
      setCountry(name);
      if (name) await cache.prefetchQuery(citiesQuery(name));
    },

    /** Overrides the list of cities until the next `fetchCities`. */
    setCitiesData,

    /** Clears the cache and fetches the shown lists again. */
    async refreshLocationData() {
      await locationService.clearCache();
      await Promise.all(["countries", "cities"].map((name) => cache.invalidateQueries({ queryKey: [name] })));
    },

    /** Resolves with undefined if the place can't be determined, or the permission is missing. */
    autoDetectLocation: () =>
      detectPlace(() => cache.ensureQueryData(countriesQuery).catch(locationService.getFallbackCountries)),
  };
}
