import type { FlashListRef } from "core/frame/FlashList";
import { type RefObject, useRef } from "react";

/** Distance from the top in points: a verse becomes the current one when its top edge is above this line. */
const readingLine = 50;
/** Duration of a programmatic scroll in milliseconds. */
const journey = 800;

/** Tracks which verse is at the top of the list, and scrolls to another one. */
export function useVerseInView<Verse>(
  list: RefObject<FlashListRef<Verse> | null>,
  onRead: (place: number) => void,
) {
  const sentAt = useRef(Number.POSITIVE_INFINITY);

  return {
    /** Called after the list's first layout. */
    settle() {
      sentAt.current = Date.now();
    },

    goTo(place: number) {
      sentAt.current = Date.now();
      onRead(place);
      void list.current?.scrollToIndex({ index: place, animated: true });
    },

    /** Called with the scroll offset. */
    follow(offset: number) {
      // Ignores programmatic scrolls: the last verses of a chapter can't reach the top, but one of them may be the
      // target.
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
