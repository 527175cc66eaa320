import { FlashList, type FlashListRef } from "core/frame/FlashList";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useStoredValue } from "core/query/useStoredValue";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { createMotions, MovingView } from "core/ui/motion";
import { NumberStrip } from "core/ui/NumberStrip";
import { Empty, ReadState } from "core/ui/states";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { versesQuery } from "../libraryQueries";
import type { ScriptureVerse } from "../scripture";
import { bookmarks, toggle, writeBookmark } from "./bookmarks";
import { useStripLook } from "./ChapterBand";
import { findVerse, type Start } from "./places";
import type { ReaderDisplaySettings, ReaderLook } from "./readerThemes";
import { shareVerse } from "./shareVerse";
import type { Reader } from "./useReader";
import { useVerseInView } from "./useVerseInView";
import { VerseCard } from "./VerseCard";

interface Props {
  bookCode: string;
  title: string;
  start: Start;
  reader: Reader;
  look: ReaderLook;
  display: ReaderDisplaySettings;
}

/** The verses of a chapter, from the one that was asked for. */
export function ChapterText({ bookCode, title, start, reader, look, display }: Props) {
  const { t } = useTranslation();
  const userId = useUserId();
  const { language, giveUp } = reader;
  const query = useRead(versesQuery(userId, bookCode, start, language));
  // What was read before stands there at once.
  const [hadToWait] = useState(query.isPending);

  const tellFailure = useEffectEvent(() => giveUp(query.error));
  useEffect(() => {
    if (query.isError) tellFailure();
  }, [query.isError]);

  if (!query.data) return <ReadState query={query} failedText={t("reader.load_error")} />;
  if (query.data.length === 0)
    return (
      <Empty title={t("reader.no_verses_title")} body={t("reader.empty_chapter")}>
        <Button kind="secondary" title={t("common.retry")} onPress={() => void query.refetch()} />
      </Empty>
    );
  return (
    <MovingView style={[styles.fill, hadToWait && motions.appear]}>
      <Verses verses={query.data} {...{ bookCode, title, start, reader, look, display }} />
    </MovingView>
  );
}

function Verses({
  verses,
  bookCode,
  title,
  start,
  reader,
  look,
  display,
}: Props & { verses: ScriptureVerse[] }) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const { language, previous, next, openChapter, remember } = reader;
  const list = useRef<FlashListRef<ScriptureVerse>>(null);
  const view = useVerseInView(list, findVerse(verses, start.verse));
  const [marks = [], changeMarks] = useStoredValue(bookmarks(useUserId()));
  const strip = useStripLook(look);
  const { current } = view;

  const { canto, chapter } = start;
  const rememberNow = useEffectEvent((verse: number) => remember({ canto, chapter, verse }));
  useEffect(() => {
    const timer = setTimeout(() => rememberNow(current), 350);
    return () => clearTimeout(timer);
  }, [current]);

  return (
    <>
      <View style={[styles.strip, { backgroundColor: look.bar }]}>
        <NumberStrip
          height={44}
          label={t("reader.text")}
          numbers={verses.map(({ verse }) => verse)}
          current={current}
          onPick={view.goTo}
          look={strip}
        />
      </View>
      <FlashList
        key={language}
        ref={list}
        data={verses}
        extraData={[marks, look, display]}
        initialScrollIndex={current}
        keyExtractor={({ verse }, place) => `${place} ${verse}`}
        renderItem={({ item: verse }) => {
          const mark = writeBookmark(bookCode, start, verse.verse);
          return (
            <VerseCard
              verse={verse}
              tint={look.tint}
              display={display}
              isMarked={marks.includes(mark)}
              onMark={() => void changeMarks((entries) => toggle(entries, mark))}
              onShare={() => shareVerse(verse, chapter, title)}
            />
          );
        }}
        ListFooterComponent={
          <View style={[styles.ways, { paddingBottom: 24 + bottom }]}>
            <ButtonRow>
              <Button
                kind="secondary"
                title={t("reader.prev")}
                disabled={!previous}
                onPress={() => previous && openChapter(previous)}
              />
              <Button
                kind="role"
                title={t("reader.next")}
                disabled={!next}
                onPress={() => next && openChapter(next)}
              />
            </ButtonRow>
          </View>
        }
        scrollEventThrottle={16}
        onScroll={(event) => view.follow(event.nativeEvent.contentOffset.y)}
      />
    </>
  );
}

const motions = createMotions({ appear: { from: { opacity: 0 }, to: { opacity: 1 }, duration: 400 } });

const styles = StyleSheet.create({
  fill: { flex: 1 },
  strip: { height: 44, paddingHorizontal: 8, flexDirection: "row" },
  ways: {
    paddingTop: 18,
    paddingHorizontal: 16,
    width: "100%",
    maxWidth: 672,
    alignSelf: "center",
  },
});
