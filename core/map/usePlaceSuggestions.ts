import { useRead } from "core/query/useRead";
import { useEffect, useState } from "react";
import type { PlaceCompletion } from "./map.types";
import { mapService } from "./mapService";

interface Options {
  /** From how many letters on it is worth asking. */
  shortest: number;
  /** How long somebody has to stop typing, in milliseconds. */
  pause: number;
  limit: number;
}

/** Places whose names begin with what somebody is typing. Pass nothing while no search is wanted. */
export function usePlaceSuggestions(typed: string, { shortest, pause, limit }: Options) {
  const begin = typed.trim();
  const [wanted, setWanted] = useState("");
  useEffect(() => {
    const timer = setTimeout(setWanted, pause, begin);
    return () => clearTimeout(timer);
  }, [begin, pause]);
  const { data, isFetching } = useRead({
    queryKey: ["places that begin", wanted, limit],
    queryFn: () => mapService.autocomplete(wanted, undefined, undefined, limit),
    enabled: wanted.length >= shortest,
    placeholderData: (previous) => previous,
  });
  const isWanted = begin.length >= shortest && wanted.length >= shortest;
  const places: PlaceCompletion[] = isWanted
    ? (data?.features ?? []).map(({ properties }) => properties)
    : [];
  return { places, isSearching: isWanted && isFetching };
}
