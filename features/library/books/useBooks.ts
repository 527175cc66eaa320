import { useMath } from "core/godMode/useMath";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { booksQuery } from "../libraryQueries";

/** The books that the server has for this person. */
export function useBooks() {
  return useRead(booksQuery(useUserId(), useMath()));
}
