import { useGodModeFilters } from "core/godMode/useGodModeFilters";
import { useUser } from "core/session/UserProvider";
import { useState } from "react";
import type { CandidateFilters } from "../datingRecords";
import { noFilters, normalizeCandidateFilters, readOwnFilters } from "./candidateFilters";

/**
 * The edited filters, and those of the current list: changes apply from the next search. The first list isn't filtered,
 * although the user's own way of life is already filled in.
 */
export function useSearch() {
  const { user } = useUser();
  const { activeMathId } = useGodModeFilters();
  const [filters, setFilters] = useState(noFilters);
  const [asked, setAsked] = useState(noFilters);

  const own = readOwnFilters(user);
  const ownKey = JSON.stringify(own);
  const [filledIn, setFilledIn] = useState("");
  if (filledIn !== ownKey) {
    setFilledIn(ownKey);
    setFilters({ ...filters, ...own });
  }

  const [tradition, setTradition] = useState(activeMathId);
  if (tradition !== activeMathId) {
    setTradition(activeMathId);
    setAsked(filters);
  }

  const change = (changes: Partial<CandidateFilters>) => setFilters({ ...filters, ...changes });
  const search = (changes: Partial<CandidateFilters> = {}) => {
    const next = { ...filters, ...changes };
    setFilters(next);
    setAsked(next);
  };
  return { filters, asked: normalizeCandidateFilters(asked), change, search };
}

export type Search = ReturnType<typeof useSearch>;
