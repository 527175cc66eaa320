/*
 * Renders the verses as a virtualised list and connects each card to the bookmarks and to sharing.
 * The bookmarks are read once for the whole list, and each row looks up its own entry in them.
 * Since rows are reused, whatever they depend on besides the verse has to be in `extraData`;
 * otherwise a star would not change after a press. Loading and scrolling are reported upwards
 * through `onOpen` and `onScroll`.
 */
import { FlashList, type FlashListRef } from "core/frame/FlashList";
import { useStoredValue } from "core/query/useStoredValue";
import { useUserId } from "core/session/UserProvider";
import { type RefObject, useState } from "react";
import type { Place } from "../libraryQueries";
import type { ScriptureVerse } from "../scripture";
import { bookmarks, toggle, writeBookmark } from "./bookmarks";
import { ChapterButtons } from "./ChapterButtons";
import type { ReaderDisplaySettings, ReaderLook } from "./readerThemes";
import { shareVerse } from "./shareVerse";
import type { Reader } from "./useReader";
import type { VerseText } from "./useVerseText";
import { VerseCard } from "./VerseCard";

interface Props {
  list: RefObject<FlashListRef<ScriptureVerse> | null>;
  bookCode: string;
  title: string;
  start: Place;
  verses: ScriptureVerse[];
  /** Index of the verse that is at the top when the list opens. */
  first: number;
  reader: Reader;
  look: ReaderLook;
  display: ReaderDisplaySettings;
  text: VerseText;
  onOpen: () => void;
  /** Called with the scroll offset. */
  onScroll: (offset: number) => void;
}

export function VerseList(props: Props) {
  const { list, bookCode, title, start, verses, first, reader, look, display, text, onOpen, onScroll } =
    props;
  // Freezes the first index, because `first` moves on while reading. A new opening position takes
  // effect only after a remount, which ChapterText causes through the key.
  const [opening] = useState(first);
  const [marks = [], changeMarks] = useStoredValue(bookmarks(useUserId()));
  return (
    <FlashList
      ref={list}
      data={verses}
      extraData={[marks, look, display, text]}
      // With 0 the list would scroll back to the first verse for a moment, even if another one was selected.
      initialScrollIndex={opening || undefined}
      keyExtractor={({ verse }, place) => `${place} ${verse}`}
      renderItem={({ item: verse }) => {
        // The same string is used for the lookup and for toggling, for example "sb-2.5-14", so the
        // two cannot disagree.
        const mark = writeBookmark(bookCode, start, verse.verse);
        return (
          <VerseCard
            verse={verse}
            tint={look.tint}
            display={display}
            text={text}
            isMarked={marks.includes(mark)}
            onMark={() => void changeMarks((entries) => toggle(entries, mark))}
            onShare={() => shareVerse(verse, start, title)}
          />
        );
      }}
      ListFooterComponent={<ChapterButtons reader={reader} />}
      onLoad={onOpen}
      scrollEventThrottle={16}
      onScroll={(event) => onScroll(event.nativeEvent.contentOffset.y)}
    />
  );
}
