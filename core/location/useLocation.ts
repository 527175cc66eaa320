import { queryOptions, useQueryClient } from "@tanstack/react-query";
import { useRead } from "core/query/useRead";
import { useState } from "react";
import { detectPlace } from "./detectPlace";
import { locationService } from "./locationService";

// Both services have an answer without a network too.
const countriesQuery = queryOptions({
  queryKey: ["countries"],
  queryFn: locationService.getCountries,
  networkMode: "always",
});
const citiesQuery = (country: string) =>
  queryOptions({
    queryKey: ["cities", country],
    queryFn: () => locationService.getCities(country),
    networkMode: "always",
    enabled: country !== "",
  });

/** The cities of one country, for fields that follow a chosen country. */
export const useCities = (country: string) => useRead(citiesQuery(country));

/** For forms that ask where somebody lives: the countries, and the cities of the country last asked for. */
export function useLocation() {
  const cache = useQueryClient();
  const [country, setCountry] = useState("");
  const [ownCities, setCitiesData] = useState<string[]>();
  const countries = useRead(countriesQuery);
  const cities = useRead(citiesQuery(country));

  return {
    countriesData: countries.data ?? [],
    citiesData: ownCities ?? cities.data ?? [],
    loadingCountries: countries.isPending,
    loadingCities: cities.isLoading,

    async fetchCountries() {
      await countries.refetch();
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
    autoDetectLocation: () => detectPlace(() => cache.ensureQueryData(countriesQuery)),
  };
}
