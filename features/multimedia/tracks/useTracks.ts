import { useState } from "react";
import { useCatalogue } from "../catalogue/mediaQueries";
import type { MediaTrack } from "../catalogue/mediaRecords";
import { multimediaService } from "../catalogue/multimediaService";
import type { TraditionChoice } from "../catalogue/traditions";

interface Filter {
  tradition: TraditionChoice;
  /** 0 means all. */
  categoryId: number;
}

/** Query for tracks of one type, with the state of search and filters. */
export function useTracks(type: MediaTrack["mediaType"]) {
  const [search, setSearch] = useState("");
  const [filter, setFilter] = useState<Filter>({ tradition: "", categoryId: 0 });
  const { tradition, categoryId } = filter;
  // One or two letters would match nearly everything.
  const wanted = { type, madh: tradition, categoryId, search: search.length > 2 ? search : "" };
  const query = useCatalogue({
    name: type,
    filter: wanted,
    read: async ({ math }) => (await multimediaService.getTracks({ math, ...wanted })).tracks,
  });
  const narrow = (change: Partial<Filter>) => setFilter({ ...filter, ...change });
  return { query, filter, narrow, search, setSearch };
}
