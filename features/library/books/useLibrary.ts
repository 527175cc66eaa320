import { log } from "core/log";
import { useRead } from "core/query/useRead";
import { useEffect, useState } from "react";
import { savedBooksQuery } from "../libraryQueries";
import type { ScriptureBook } from "../scripture";
import { useBooks } from "./useBooks";

/** Time in milliseconds after which downloaded books are shown on a slow connection. */
const timeout = 2000;

/** Preloads the reader: browsers would load its code when a book is opened, possibly offline. */
const loadReader = () =>
  import("../reader/ReaderScreen").catch((error) => log.failure("Failed to preload the reader:", error));

/** Returns the library's books, or the downloaded ones while the server can't be reached. */
export function useLibrary() {
  const query = useBooks();
  const { data: saved = [] } = useRead(savedBooksQuery);
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    void loadReader();
    const timer = setTimeout(setLate, timeout, true);
    return () => clearTimeout(timer);
  }, []);
  const isOnlySaved = !query.data && saved.length > 0 && (query.isError || isLate);
  const kept = saved.map((book): ScriptureBook => ({ ...nameless, ...book }));
  return { query, books: isOnlySaved ? kept : query.data, saved, isOnlySaved };
}

const nameless = { name_ru: "", name_en: "", description_ru: "", description_en: "" };
