import type { FlashListRef } from "core/frame/FlashList";
import { type RefObject, useRef, useState } from "react";

/** A verse counts as read once its top is no further down than this. */
const readingLine = 50;
/** So long the list moves by itself after it was sent somewhere. */
const journey = 800;

/** Which verse somebody is reading, and the way to another one. */
export function useVerseInView<Verse>(list: RefObject<FlashListRef<Verse> | null>, first: number) {
  const [current, setCurrent] = useState(first);
  const [openedAt] = useState(Date.now);
  const sentAt = useRef(openedAt);

  return {
    current,

    goTo(place: number) {
      sentAt.current = Date.now();
      setCurrent(place);
      void list.current?.scrollToIndex({ index: place, animated: true });
    },

    /** Told how far the list was scrolled. */
    follow(offset: number) {
      // At the end of a chapter the last verses don't reach the top, and yet one of them was asked for.
      if (Date.now() - sentAt.current < journey) return;
      if (list.current) setCurrent(findRead(list.current, offset + readingLine));
    },
  };
}

function findRead<Verse>({ computeVisibleIndices, getLayout }: FlashListRef<Verse>, line: number): number {
  const { startIndex, endIndex } = computeVisibleIndices();
  let place = Math.max(0, startIndex);
  while (place < endIndex && (getLayout(place + 1)?.y ?? Number.POSITIVE_INFINITY) <= line) place++;
  return place;
}
