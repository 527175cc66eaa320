import { queryOptions, type UseQueryResult, useQueryClient } from "@tanstack/react-query";
import { useRead } from "core/query/useRead";
import { useState } from "react";
import { detectPlace } from "./detectPlace";
import { locationService } from "./locationService";

// Both services know something without a network too.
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

/** The built-in places stand in from the first failure until the service can tell. */
function fillIn<Place>(query: UseQueryResult<Place[]>, builtIn: () => Place[]) {
  const { data, isLoading, failureCount, errorUpdateCount } = query;
  const hasFailed = failureCount + errorUpdateCount > 0;
  return { data: data ?? (hasFailed ? builtIn() : []), isLoading: isLoading && !hasFailed };
}

/** The cities of one country, for fields that follow a chosen country. */
export const useCities = (country: string) =>
  fillIn(useRead(citiesQuery(country)), () => locationService.getFallbackCities(country));

/** For forms that ask where somebody lives: the countries, and the cities of the country last asked for. */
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

    /** Shows a list of the form's own until cities are fetched again. */
    setCitiesData,

    /** Forgets what the device has kept and asks again for what is shown. */
    async refreshLocationData() {
      await locationService.clearCache();
      await Promise.all(["countries", "cities"].map((name) => cache.invalidateQueries({ queryKey: [name] })));
    },

    /** Finds out where the device is. Gives nothing when nobody can tell, or may. */
    autoDetectLocation: () =>
      detectPlace(() => cache.ensureQueryData(countriesQuery).catch(locationService.getFallbackCountries)),
  };
}
