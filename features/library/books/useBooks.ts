import { useTradition } from "core/godMode/useTradition";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { booksQuery } from "../libraryQueries";

/** Query for the books that are available to this user. */
export function useBooks() {
  return useRead(booksQuery(useUserId(), useTradition()));
}
