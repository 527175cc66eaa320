import { log } from "core/log";
import { useRead } from "core/query/useRead";
import { useEffect, useState } from "react";
import { savedBooksQuery } from "../libraryQueries";
import type { ScriptureBook } from "../scripture";
import { useBooks } from "./useBooks";

/** People with books on the device needn't wait longer than this for a poor line. */
const patience = 2000;

/** Comes along while there is a line: browsers would ask for it when a book is opened, perhaps in a tunnel. */
const loadReader = () =>
  import("../reader/ReaderScreen").catch((error) => log.failure("The reader can't be had yet:", error));

/** The books of the library; while they can't be had, those that this device keeps. */
export function useLibrary() {
  const query = useBooks();
  const { data: saved = [] } = useRead(savedBooksQuery);
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    void loadReader();
    const timer = setTimeout(setLate, patience, true);
    return () => clearTimeout(timer);
  }, []);
  const isOnlySaved = !query.data && saved.length > 0 && (query.isError || isLate);
  const kept = saved.map((book, place): ScriptureBook => ({ ...nameless, ...book, id: -1 - place }));
  return { query, books: isOnlySaved ? kept : query.data, saved, isOnlySaved };
}

const nameless = { name_ru: "", name_en: "", description_ru: "", description_en: "" };
