/*
 * Loads the verses of one chapter and shows a strip of verse numbers above the list. The verse in
 * `start` is turned into an index, which marks the number in the strip, sets where the list opens
 * and is saved as the last position. Scrolling goes from the list to `useVerseInView`, which also
 * gets `readOn` from the reader, and a pick in the strip goes to its `goTo`. The loading, failed
 * and empty states are handled before the list is built.
 */
import type { FlashListRef } from "core/frame/FlashList";
import { useTradition } from "core/godMode/useTradition";
import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { createMotions, MovingView } from "core/ui/motion";
import { NumberStrip } from "core/ui/NumberStrip";
import { Empty, ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { useLateFonts } from "platform/fonts";
import { useEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { versesQuery } from "../libraryQueries";
import { otherLanguage, type ScriptureVerse } from "../scripture";
import { useStripLook } from "./ChapterBand";
import { lastRead } from "./lastRead";
import { findVerse, type Start } from "./places";
import type { ReaderDisplaySettings, ReaderLook } from "./readerThemes";
import type { Reader } from "./useReader";
import { useVerseInView } from "./useVerseInView";
import { useVerseText } from "./useVerseText";
import { VerseList } from "./VerseList";

interface Props {
  bookCode: string;
  title: string;
  start: Start;
  reader: Reader;
  look: ReaderLook;
  display: ReaderDisplaySettings;
}

/** The verses of a chapter, starting at the requested one. */
export function ChapterText({ bookCode, title, start, reader, look, display }: Props) {
  const { t } = useTranslation();
  const userId = useUserId();
  // In the last chapter `next` is undefined. The preload below then falls back to `start` and so
  // asks for the same verses as the main query.
  const { language, next, readOn } = reader;
  // `subscribed` keeps the verses in memory while other screens cover this one.
  const tradition = useTradition();
  const query = useRead({ ...versesQuery(userId, bookCode, start, language, tradition), subscribed: true });
  // Preloads the next chapter.
  useRead({ ...versesQuery(userId, bookCode, next ?? start, language, tradition), enabled: query.isSuccess });
  // No fade-in for verses that are in the cache.
  const [hadToWait] = useState(query.isPending);
  const list = useRef<FlashListRef<ScriptureVerse>>(null);
  const view = useVerseInView(list, readOn);
  const strip = useStripLook(look);
  const text = useVerseText(display.isSerif);
  // All of these change the height of the verses, so the list remounts at the current one.
  const { theme: _, ...parts } = display;
  // A string, so that equal settings give an equal key even if the objects are new. The theme is
  // left out because colours do not change heights: choosing another one keeps the list mounted,
  // while switching the translation off remounts it.
  const setting = JSON.stringify([language, text, parts, useLateFonts()]);
  const verses = query.data ?? [];
  const isEmpty = verses.length === 0;
  // An index into `verses`, not a verse number: with the verses "15" and "16-18", the wanted
  // "16-18" gives 1.
  const current = findVerse(verses, start.verse);
  const { canto, chapter } = start;
  // Saves the place once it has been unchanged for 350 ms. Each change of verse clears the timer
  // of the one before, so scrolling quickly through ten verses leads to one write. An empty
  // chapter is not saved. The dependencies are single values, so a new `start` object with the
  // same content does not restart the timer.
  useEffect(() => {
    if (isEmpty) return;
    const remember = () =>
      lastRead(bookCode, userId)
        .set({ canto, chapter, verse: current })
        .catch((error) => log.failure("Failed to save last read:", error));
    const timer = setTimeout(remember, 350);
    return () => clearTimeout(timer);
  }, [bookCode, userId, canto, chapter, current, isEmpty]);

  if (!query.data) return <ReadState query={query} failedText={t("reader.load_error")} />;
  if (isEmpty)
    return (
      <Empty title={t("reader.no_verses_title")} body={t("reader.empty_chapter")}>
        <Button kind="secondary" title={t("common.retry")} onPress={() => void query.refetch()} />
      </Empty>
    );
  return (
    <MovingView style={[styles.fill, hadToWait && motions.appear]}>
      <View style={{ backgroundColor: look.bar }}>
        <View style={styles.strip}>
          <NumberStrip
            height={44}
            label={t("reader.text")}
            numbers={verses.map(({ verse }) => verse)}
            current={current}
            onPick={view.goTo}
            look={strip}
          />
        </View>
        {verses[0]?.language === otherLanguage(language) ? (
          <Text kind="caption" tone="secondary" align="center" style={styles.note}>
            {t("reader.other_language")}
          </Text>
        ) : null}
      </View>
      <VerseList
        key={setting}
        list={list}
        verses={verses}
        first={current}
        onOpen={view.settle}
        onScroll={view.follow}
        start={{ canto, chapter }}
        {...{ bookCode, title, reader, look, display, text }}
      />
    </MovingView>
  );
}

const motions = createMotions({ appear: { from: { opacity: 0 }, to: { opacity: 1 }, duration: 400 } });

const styles = StyleSheet.create({
  fill: { flex: 1 },
  strip: { height: 44, marginHorizontal: 8 },
  note: { paddingHorizontal: 16, paddingBottom: 6 },
});
