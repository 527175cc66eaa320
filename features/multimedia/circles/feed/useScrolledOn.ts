import { useRef, useState } from "react";

/** In points: so far down, people still stand at the top. */
const start = 60;

/** Whether the person reads on, rather than scrolling back up. */
export function useScrolledOn() {
  const [isScrolledOn, setScrolledOn] = useState(false);
  const last = useRef(0);
  const follow = (offset: number) => {
    if (offset === last.current) return; // the list has come to rest
    setScrolledOn(offset > last.current && offset > start);
    last.current = offset;
  };
  return [isScrolledOn, follow] as const;
}
