import { locationService } from "./locationService";
import { loadPlaceNames } from "./placeNames";

test("places are called and found as people know them, and kept in English", async () => {
  const { country, city, whole, keep, inEnglish, inOrder } = await loadPlaceNames("ru");
  expect([country("Russia"), city("Vrindavan"), city("Мытищи"), city("constructor")]).toEqual([
    "Россия",
    "Вриндаван",
    "Мытищи",
    "constructor",
  ]);
  expect(whole("Vrindavan, Mathura, India")).toBe("Вриндаван, Матхура, Индия");
  expect([keep("Москва"), keep("Моск"), keep("Мытищи")]).toEqual(["Moscow", "Моск", "Мытищи"]);
  expect([keep("москва"), keep("орел")]).toEqual(["Moscow", "Orël"]);
  expect(inOrder(["Austria", "Germany", "Hungary", "Россия"])).toEqual([
    "Austria",
    "Hungary",
    "Germany",
    "Россия",
  ]);
  expect([inEnglish("моск"), inEnglish("Росс"), inEnglish("Kolk"), inEnglish(" ")]).toEqual([
    "Moscow",
    "Russia",
    "Kolk",
    " ",
  ]);
});

test.each(["ru", "hi"] as const)("in %s every country has a name that is built in", async (language) => {
  const { country } = await loadPlaceNames(language);
  const names = locationService.getFallbackCountries().map(({ name }) => name.common);
  expect(names.filter((name) => country(name) === name)).toEqual([]);
});
