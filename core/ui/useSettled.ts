import { useEffect, useState } from "react";

/** What changes, once that has paused: there is one search for a word that is typed, and not one for each letter. */
export function useSettled<Value extends string>(text: Value, pause: number): Value {
  const [settled, setSettled] = useState(text);
  useEffect(() => {
    const timer = setTimeout(setSettled, pause, text);
    return () => clearTimeout(timer);
  }, [text, pause]);
  return settled;
}
