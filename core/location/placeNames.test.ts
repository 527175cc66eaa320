/*
 * Checks how names of places are translated, with the real name tables, which `loadPlaceNames`
 * loads without rendering a hook. A written name is first traced back to its English form and then
 * looked up in the requested language.
 */
import { locationService } from "./locationService";
import { loadPlaceNames } from "./placeNames";

test("places are shown in the user's language, whatever language they were written in", async () => {
  const { country, city, whole, inOrder } = await loadPlaceNames("ru");
  // "constructor" would find an inherited member if the tables were read as plain objects.
  expect([country("Russia"), city("Vrindavan"), city("Мытищи"), city("constructor")]).toEqual([
    "Россия",
    "Вриндаван",
    "Мытищи",
    "constructor",
  ]);
  expect(whole("Vrindavan, Mathura, India")).toBe("Вриндаван, Матхура, Индия");
  expect((await loadPlaceNames("en")).whole("Москва, Россия")).toBe("Moscow, Russia");
  expect((await loadPlaceNames("hi")).city("Москва")).toBe("मॉस्को");
  // Sorted as Австрия, Венгрия, Германия, Россия, but returned as passed in.
  expect(inOrder(["Austria", "Germany", "Hungary", "Россия"])).toEqual([
    "Austria",
    "Hungary",
    "Germany",
    "Россия",
  ]);
});

// "Казанская" only begins like the city's name, so the city is still put in front.
test.each([
  ["Pune", "12 Temple Road", "Пуна, 12 Temple Road"],
  ["Kazan", "Казань, Баумана, 5", "Казань, Баумана, 5"],
  ["Kazan", "Kazan, Russia", "Казань, Россия"],
  ["Kazan", "Казанская, 5", "Казань, Казанская, 5"],
  ["Pune", " ", "Пуна"],
  ["", "12 Temple Road, Pune", "12 Temple Road, Пуна"],
  ["", "", ""],
])("an address in %j, written as %j, is shown as %s", async (city, address, shown) => {
  expect((await loadPlaceNames("ru")).street({ city, address })).toBe(shown);
});

test.each(["ru", "hi"] as const)("in %s every country has a built-in name", async (language) => {
  const { country } = await loadPlaceNames(language);
  const names = locationService.getFallbackCountries().map(({ name }) => name.common);
  expect(names.filter((name) => country(name) === name)).toEqual([]);
});
