import { act, renderHook } from "@testing-library/react-native";
import { changeLanguage, textsReady } from "core/language/i18n";
import { useState } from "react";
import { loadPlaceNames } from "./placeNames";
import { usePlaceText } from "./usePlaceText";

test("what is typed stays letter for letter, and a stored city comes back once it reads as before", async () => {
  await textsReady();
  await changeLanguage("ru");
  await loadPlaceNames("ru");
  const { result } = await renderHook(() => {
    const [place, setPlace] = useState("Moscow");
    return { ...usePlaceText(place, setPlace), place };
  });
  const type = async (text: string) => {
    await act(async () => result.current.type(text));
    return [result.current.text, result.current.place];
  };
  expect(result.current.text).toBe("Москва");
  // On the way there "Мали" is a country.
  for (const typed of ["Москв", "", "Мали", "Малиновка"]) expect(await type(typed)).toEqual([typed, typed]);
  expect(await type("Москва")).toEqual(["Москва", "Moscow"]);
});
