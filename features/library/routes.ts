/*
 * Declares the library's screens with their parameters, and loads each screen's module through a
 * dynamic import when its loader is called.
 */
import type { RouteList } from "core/navigation/routes";

export type LibraryRoutes = {
  LibraryHome: { origin?: string; returnTo?: string } | undefined;
  BookList: { origin?: string; returnTo?: string } | undefined;
  Reader: {
    bookCode: string;
    title?: string;
    chapter?: number;
    /**
     * A string is matched against the verse's number, such as "12-13", and not used as an index.
     */
    verse?: string;
    canto?: number;
    origin?: string;
    returnTo?: string;
  };
};

export const libraryRoutes: RouteList<LibraryRoutes> = {
  LibraryHome: { screen: () => import("./books/LibraryHomeScreen") },
  BookList: { screen: () => import("./books/BookListScreen") },
  Reader: { subject: "bookCode", screen: () => import("./reader/ReaderScreen") },
};
