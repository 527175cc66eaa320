import { useState } from "react";
import { useCatalogue } from "../catalogue/mediaQueries";
import type { MediaTrack } from "../catalogue/mediaRecords";
import { multimediaService } from "../catalogue/multimediaService";
import type { MadhChoice } from "../catalogue/traditions";

interface Filter {
  madh: MadhChoice;
  /** 0 for all. */
  categoryId: number;
}

/** The tracks of one kind, with what narrows them. Typing alone finds nothing: whatever loads next takes the words along. */
export function useTracks(type: MediaTrack["mediaType"]) {
  const [text, setText] = useState("");
  const [search, setSearch] = useState("");
  const [filter, setFilter] = useState<Filter>({ madh: "", categoryId: 0 });
  const tracks = useCatalogue({
    name: type,
    filter,
    search,
    read: async ({ math }) => (await multimediaService.getTracks({ math, type, ...filter, search })).tracks,
  });

  /** Loads with the words that stand in the field by now. */
  const load = async () => {
    const next = readSearch(text);
    if (next === search) await tracks.refetch();
    else setSearch(next);
  };
  return {
    query: { ...tracks, refetch: load },
    filter,
    narrow(change: Partial<Filter>) {
      setFilter({ ...filter, ...change });
      setSearch(readSearch(text));
    },
    search: {
      value: text,
      onChange(next: string) {
        setText(next);
        if (!next) setSearch("");
      },
      onSubmitEditing: () => void load(),
    },
  };
}

/** One or two letters would find nearly everything. */
const readSearch = (text: string): string => (text.length > 2 ? text : "");
