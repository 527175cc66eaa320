import type { FlashListRef } from "core/frame/FlashList";
import { type RefObject, useRef } from "react";

/** A verse counts as read once its top is no further down than this. */
const readingLine = 50;
/** So long the list moves by itself after it was sent somewhere. */
const journey = 800;

/** Tells which verse somebody is reading, and leads to another one. */
export function useVerseInView<Verse>(
  list: RefObject<FlashListRef<Verse> | null>,
  onRead: (place: number) => void,
) {
  const sentAt = useRef(Number.POSITIVE_INFINITY);

  return {
    /** Told when the list stands there, at the verse with which it opens. */
    settle() {
      sentAt.current = Date.now();
    },

    goTo(place: number) {
      sentAt.current = Date.now();
      onRead(place);
      void list.current?.scrollToIndex({ index: place, animated: true });
    },

    /** Told how far the list was scrolled. */
    follow(offset: number) {
      // At the end of a chapter the last verses don't reach the top, and yet one of them was asked for.
      if (Date.now() - sentAt.current < journey) return;
      if (list.current) onRead(findRead(list.current, offset + readingLine));
    },
  };
}

function findRead<Verse>({ computeVisibleIndices, getLayout }: FlashListRef<Verse>, line: number): number {
  const { startIndex, endIndex } = computeVisibleIndices();
  let place = Math.max(0, startIndex);
  while (place < endIndex && (getLayout(place + 1)?.y ?? Number.POSITIVE_INFINITY) <= line) place++;
  return place;
}
