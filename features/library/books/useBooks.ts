import { useGodModeFilters } from "core/godMode/useGodModeFilters";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { booksQuery } from "../libraryQueries";

/** The books that the server has for this person. */
export function useBooks() {
  const { activeMathId } = useGodModeFilters();
  return useRead(booksQuery(useUserId(), activeMathId));
}
