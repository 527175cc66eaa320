import { tellScreenReader } from "platform/screenReader";
import { useEffect } from "react";

/**
 * Live region: screen readers announce the text when it appears or changes, e.g. an error or the next question of a
 * quiz.
 */
export function useAnnouncement(...words: (string | undefined)[]): void {
  const text = words.filter(Boolean).join(". ");
  useEffect(() => {
    if (text) tellScreenReader(text);
  }, [text]);
}
