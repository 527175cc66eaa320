/*
 * Assembles the reader and holds what its parts share: the display settings, the open sheet and
 * the result of `useReader`. The parts receive `reader` and act through it, so a chapter chosen in
 * the band, the list or the footer changes the same state. Once `start` is known the verses are
 * shown, otherwise an empty, loading or failed state of the chapter query. The sheets are rendered
 * beside the Screen but inside Look, together with everything else.
 */
import parchment from "assets/ancient_parchment.png";
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { Screen } from "core/ui/Screen";
import { Empty, ReadState } from "core/ui/states";
import { Look } from "core/ui/useTheme";
import { Image } from "expo-image";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useBooks } from "../books/useBooks";
import type { LibraryRoutes } from "../routes";
import { getBookTitle } from "../scripture";
import { BookmarksSheet } from "./BookmarksSheet";
import { ChapterBand } from "./ChapterBand";
import { ChapterPicker } from "./ChapterPicker";
import { ChapterText } from "./ChapterText";
import { ReaderHeader } from "./ReaderHeader";
import { ReaderSettingsSheet } from "./ReaderSettingsSheet";
import { defaultDisplay, type ReaderLook, useReaderLook } from "./readerThemes";
import { useReader } from "./useReader";

/**
 * A single value, so at most one sheet can be open; undefined means none.
 */
export type OpenSheet = "chapters" | "bookmarks" | "settings" | undefined;

/** Reader for a book, chapter by chapter. */
export default function ReaderScreen(params: LibraryRoutes["Reader"]) {
  const { bookCode } = params;
  const { t } = useTranslation();
  // Call this once and pass the result down, so that the band, the text and the sheets agree on
  // the position.
  const reader = useReader(params);
  const title = useBookName(params);
  // Kept for as long as the screen is mounted, and starts from the defaults again after that. Font
  // size and weight are stored separately, in the settings sheet.
  const [display, setDisplay] = useState(defaultDisplay);
  const [sheet, setSheet] = useState<OpenSheet>();
  const look = useReaderLook(display.theme);
  // `jump` and the chapter form the key of ChapterText. A change in either remounts it, which
  // starts its fade-in and scroll position afresh. A change of `start.verse` alone leaves the key
  // as it is, so the list stays mounted while only the current verse moves on.
  const { chapters, start, jump } = reader;
  const close = () => setSheet(undefined);
  return (
    <Look value={look}>
      <Screen
        backdrop={<Paper look={look} isAncient={display.theme === "ancient"} />}
        header={<ReaderHeader params={params} title={title} look={look} reader={reader} onOpen={setSheet} />}
      >
        <ChapterBand reader={reader} look={look} onChoose={() => setSheet("chapters")} />
        {start ? (
          <ChapterText
            key={`${jump} ${start.canto}.${start.chapter}`}
            bookCode={bookCode}
            title={title}
            start={start}
            reader={reader}
            look={look}
            display={display}
          />
        ) : chapters.data && jump ? (
          <Empty title={t("reader.no_verses_title")} body={t("reader.empty_chapter")}>
            <Button kind="secondary" title={t("common.retry")} onPress={() => void chapters.refetch()} />
          </Empty>
        ) : (
          <ReadState query={chapters} failedText={t("reader.load_error")} />
        )}
      </Screen>
      {sheet === "chapters" ? <ChapterPicker reader={reader} onClose={close} /> : null}
      {sheet === "bookmarks" ? (
        <BookmarksSheet bookCode={bookCode} onOpen={reader.goTo} onClose={close} />
      ) : null}
      {sheet === "settings" ? (
        <ReaderSettingsSheet display={display} onChange={setDisplay} onClose={close} />
      ) : null}
    </Look>
  );
}

/** Returns the book's title. The route's title can be that of a verse, if an assistant's source was opened. */
function useBookName({ bookCode, title = "" }: LibraryRoutes["Reader"]): string {
  const { language } = useTranslation();
  // Undefined while the books are loading or if the code is not among them. The route's title is
  // used then, or an empty string, for which the header has its own text.
  const book = useBooks().data?.find(({ code }) => code === bookCode);
  return book ? getBookTitle(book, language) : title;
}

/**
 * The colour is painted for every theme. In the ancient one the picture lies on top with an
 * opacity of 0.9, so a tenth of the colour shows through.
 */
function Paper({ look, isAncient }: { look: ReaderLook; isAncient: boolean }) {
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: look.colors.background }]}>
      {isAncient ? <Image source={parchment} style={styles.parchment} contentFit="cover" alt="" /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ parchment: { ...StyleSheet.absoluteFill, opacity: 0.9 } });
