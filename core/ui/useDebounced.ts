import { useEffect, useState } from "react";

/** Debounced value, e.g. for a search while typing. */
export function useDebounced<Value extends string>(text: Value, pause: number): Value {
  const [settled, setSettled] = useState(text);
  useEffect(() => {
    const timer = setTimeout(setSettled, pause, text);
    return () => clearTimeout(timer);
  }, [text, pause]);
  return settled;
}
