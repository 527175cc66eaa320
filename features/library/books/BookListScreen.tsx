/*
 * Lists the books as rows that fade in and slide up one after the other, and opens the reader on a
 * press. The hook supplies the query and the books, which are the downloaded ones while the server
 * can't be reached. The route's parameters go to both the back handler and `openBook`, so that the
 * reader gets the same return goal as this screen.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Header } from "core/ui/Header";
import { createMotions, MovingView } from "core/ui/motion";
import { PagedList } from "core/ui/PagedList";
import { Screen } from "core/ui/Screen";
import { useTheme } from "core/ui/useTheme";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import { StyleSheet } from "react-native";
import { type AiParams, useAiBack } from "../useAiBack";
import { BookFace } from "./BookFace";
import { openBook } from "./openBook";
import { useLibrary } from "./useLibrary";

/** List of all books, opened by the assistant. */
export default function BookListScreen(params: AiParams) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { query, books } = useLibrary();
  // The row at place 3 starts after 240 ms. From place 7 on, rows share the last animation with
  // its delay of 560 ms, or rows far down would stay invisible for seconds. `arrivals` may be
  // declared below, because it is read only on rendering.
  return (
    <Screen header={<Header title={t("portal.appNavigation.books")} onBack={useAiBack(params)} />}>
      <PagedList
        query={query}
        items={books}
        keyOf={({ code }) => code}
        renderItem={(book, place) => (
          <MovingView style={arrivals[Math.min(place, arrivals.length - 1)]}>
            <Card onPress={() => openBook(book, params)} style={styles.row}>
              <BookFace book={book} />
              <ChevronRight size={20} color={colors.textSecondary} />
            </Card>
          </MovingView>
        )}
        failedText={t("library.load_error")}
        emptyText={t("library.empty_title")}
      />
    </Screen>
  );
}

/** Staggered entrance animations for the first screenful of rows. */
const arrivals = Array.from(
  { length: 8 },
  (_, place) =>
    createMotions({
      arrive: {
        from: { opacity: 0, transform: [{ translateY: 20 }] },
        to: { opacity: 1, transform: [{ translateY: 0 }] },
        duration: 400,
        delay: 80 * place,
      },
    }).arrive,
);

const styles = StyleSheet.create({ row: { flexDirection: "row", alignItems: "center", gap: 14 } });
