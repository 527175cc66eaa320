import { useRead } from "core/query/useRead";
import type { Position } from "platform/position.types";
import { useEffect, useEffectEvent, useState } from "react";
import type { PlaceCompletion } from "./map.types";
import { mapService } from "./mapService";

interface Options {
  /** Minimum length of the search text. */
  shortest: number;
  /** Debounce time in milliseconds. */
  pause: number;
  limit: number;
  /** Places near this position come first. */
  near?: Position;
}

/** Autocomplete for places. Pass "" while no search is wanted. */
export function usePlaceSuggestions(typed: string, { shortest, pause, limit, near }: Options) {
  const begin = typed.trim();
  const [{ wanted, around }, setQuestion] = useState<{ wanted: string; around?: Position }>({ wanted: "" });
  const ask = useEffectEvent(() => setQuestion({ wanted: begin, around: near }));
  useEffect(() => {
    const timer = setTimeout(() => ask(), begin ? pause : 0);
    return () => clearTimeout(timer);
  }, [begin, pause]);
  const { data, isFetching } = useRead({
    queryKey: ["places that begin", wanted, limit, around],
    queryFn: () => mapService.autocomplete(wanted, around?.latitude, around?.longitude, limit),
    enabled: wanted.length >= shortest,
    placeholderData: (previous) => previous,
  });
  const isWanted = begin.length >= shortest;
  const found = isWanted && wanted.length >= shortest ? data?.features : undefined;
  const places: PlaceCompletion[] = (found ?? []).map(({ properties }) => properties);
  return { places, isSearching: isWanted && (isFetching || begin !== wanted) };
}
