/*
 * Shows the library as cards that open, download or delete a book. One hook supplies the books and
 * the saved copies, which are matched by code here; a card without a match offers the download. If
 * only copies can be shown, a notice with the server's query stands above them.
 */
import { GodModeStatusBanner } from "core/godMode/GodModeStatusBanner";
import { useTranslation } from "core/language/useTranslation";
import { Header } from "core/ui/Header";
import { PagedList } from "core/ui/PagedList";
import { ReadPart } from "core/ui/ReadPart";
import { Screen } from "core/ui/Screen";
import { Empty } from "core/ui/states";
import BookOpen from "lucide-react-native/icons/book-open";
import { type AiParams, useAiBack } from "../useAiBack";
import { LibraryBookCard } from "./LibraryBookCard";
import { openBook } from "./openBook";
import { useLibrary } from "./useLibrary";

/** The library's books, with download buttons. */
export default function LibraryHomeScreen(params: AiParams) {
  const { t } = useTranslation();
  // `isOnlySaved` needs at least one copy, no data from the server, and either a failed query or
  // two seconds of waiting. `books` is then made from `saved`, so every card finds its copy.
  const { query, books, saved, isOnlySaved } = useLibrary();
  return (
    <Screen variant="media" header={<Header title={t("library.scripture")} onBack={useAiBack(params)} />}>
      <PagedList
        query={query}
        items={books}
        keyOf={({ code }) => code}
        header={
          <>
            <GodModeStatusBanner />
            {isOnlySaved ? <ReadPart title={t("library.unavailable")} query={query} /> : null}
          </>
        }
        renderItem={(book) => (
          <LibraryBookCard
            book={book}
            saved={saved.find(({ code }) => code === book.code)}
            onOpen={() => openBook(book, params)}
          />
        )}
        failedText={t("library.load_error")}
        empty={<Empty icon={BookOpen} title={t("library.empty_title")} body={t("library.empty_message")} />}
      />
    </Screen>
  );
}
