import { tellScreenReader } from "platform/screenReader";
import { useEffect } from "react";

/**
 * Says what has come to the screen by itself (a live region), where the eyes find it at once: a failure, the next
 * question of a quiz.
 */
export function useSaid(...words: (string | undefined)[]): void {
  const text = words.filter(Boolean).join(". ");
  useEffect(() => {
    if (text) tellScreenReader(text);
  }, [text]);
}
