import { useRef, useState } from "react";

/** Offset in points up to which the list counts as at the top. */
const start = 60;

/** Returns whether the user is scrolling down, and a scroll handler. */
export function useScrollingDown() {
  const [isScrolledOn, setScrolledOn] = useState(false);
  const last = useRef(0);
  const follow = (offset: number) => {
    if (offset === last.current) return; // the scrolling has ended
    setScrolledOn(offset > last.current && offset > start);
    last.current = offset;
  };
  return [isScrolledOn, follow] as const;
}
