import { useState } from "react";
import { usePlaceNames } from "./placeNames";

/**
 * A city or a country in a field. One that was stored is read in one's own language. What is typed stays as it is typed, and
 * goes out like that; only when it reads as before again, the stored name comes back.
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
