import { useTradition } from "core/godMode/useTradition";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { booksQuery } from "../libraryQueries";

/** The books that the server has for this person. */
export function useBooks() {
  return useRead(booksQuery(useUserId(), useTradition()));
}
