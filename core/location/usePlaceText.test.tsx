/*
 * Plays a user typing into a place field: the field shows translations, while its owner stores the
 * English name or the typed text.
 */
import { act, renderHook } from "@testing-library/react-native";
import { changeLanguage, textsReady } from "core/language/i18n";
import { useState } from "react";
import { loadPlaceNames } from "./placeNames";
import { usePlaceText } from "./usePlaceText";

test("typed text isn't translated, and the stored name returns when the text matches it again", async () => {
  await textsReady();
  await changeLanguage("ru");
  // Loaded before the hook is rendered, so the first text is already translated.
  await loadPlaceNames("ru");
  // Keeps the stored value in state, as a form would, so each change comes back as `place`.
  const { result } = await renderHook(() => {
    const [place, setPlace] = useState("Moscow");
    return { ...usePlaceText(place, setPlace), place };
  });
  const type = async (text: string) => {
    await act(async () => result.current.type(text));
    return [result.current.text, result.current.place];
  };
  expect(result.current.text).toBe("Москва");
  // "Мали" is a country, and mustn't be translated while the user is typing on.
  for (const typed of ["Москв", "", "Мали", "Малиновка"]) expect(await type(typed)).toEqual([typed, typed]);
  expect(await type("Москва")).toEqual(["Москва", "Moscow"]);
});
