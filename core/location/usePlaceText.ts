import { useState } from "react";
import { usePlaceNames } from "./placeNames";

/**
 * Value of a field for a city or country. A stored name is shown translated; typed text is kept as typed. If the text
 * is changed back to the translation, the stored name is used again.
 */
export function usePlaceText(place: string, onChange: (place: string) => void) {
  const { whole } = usePlaceNames();
  const [typing, setTyping] = useState<{ stored: string; text: string }>();
  const isTyped = typing?.text === place;
  return {
    text: isTyped ? place : whole(place),
    type: (text: string) => {
      const stored = isTyped ? typing.stored : place;
      const isBack = text === whole(stored);
      setTyping(isBack ? undefined : { stored, text });
      onChange(isBack ? stored : text);
    },
  };
}
