import { useState } from "react";
import { hasDate, useSeminars } from "../seminars/useSeminars";
import { useVenue } from "../seminars/useVenue";
import type { Filters } from "./useDirectory";

/** The next seminars in the chosen city and language. */
export function useHubSeminars({ city, language }: Pick<Filters, "city" | "language">) {
  const [isDated, setDated] = useState(true);
  const venue = useVenue();
  const { query, seminars } = useSeminars({ language, most: 12 });
  const shown = seminars
    ?.filter(
      (seminar) =>
        (!isDated || hasDate(seminar)) &&
        `${venue(seminar.service)}\n${seminar.service.title}`.toLowerCase().includes(city),
    )
    .slice(0, 5);
  return { query, shown, isDated, setDated };
}
