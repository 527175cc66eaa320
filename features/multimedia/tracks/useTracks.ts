import { useState } from "react";
import { useCatalogue } from "../catalogue/mediaQueries";
import type { MediaTrack } from "../catalogue/mediaRecords";
import { multimediaService } from "../catalogue/multimediaService";
import type { MadhChoice } from "../catalogue/traditions";

interface Filter {
  madh: MadhChoice;
  /** 0 means all. */
  categoryId: number;
}

/** Query for tracks of one type, with the state of search and filters. */
export function useTracks(type: MediaTrack["mediaType"]) {
  const [search, setSearch] = useState("");
  const [filter, setFilter] = useState<Filter>({ madh: "", categoryId: 0 });
  // One or two letters would match nearly everything.
  const wanted = { type, ...filter, search: search.length > 2 ? search : "" };
  const query = useCatalogue({
    name: type,
    filter: wanted,
    read: async ({ math }) => (await multimediaService.getTracks({ math, ...wanted })).tracks,
  });
  const narrow = (change: Partial<Filter>) => setFilter({ ...filter, ...change });
  return { query, filter, narrow, search, setSearch };
}
