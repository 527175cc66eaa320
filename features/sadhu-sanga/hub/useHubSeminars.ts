/*
 * Narrows the seminars to a city, and optionally to those with a date, for the home screen. The
 * language goes into the reading itself, while the city is matched here against venue and title.
 */
import { createSearch } from "core/words";
import { useState } from "react";
import { useFacetLabel } from "../facets/useFacetLabel";
import { hasDate, useSeminars } from "../seminars/useSeminars";
import { useVenue } from "../seminars/useVenue";
import type { Filters } from "./useDirectory";

/** Upcoming seminars in the selected city and language. */
export function useHubSeminars({ city, language }: Pick<Filters, "city" | "language">) {
  const [isDated, setDated] = useState(true);
  const venue = useVenue();
  const label = useFacetLabel();
  // Addresses can contain the city's name in any language.
  const cities = [city, label(city, "city")].map(createSearch);
  // Reads up to 12 but shows at most 5, because the filters below can remove some.
  const { query, seminars } = useSeminars({ language, max: 12 });
  const shown = seminars
    ?.filter(
      (seminar) =>
        (!isDated || hasDate(seminar)) &&
        cities.some((isThere) => isThere(venue(seminar.service), seminar.service.title)),
    )
    .slice(0, 5);
  return { query, shown, isDated, setDated };
}
