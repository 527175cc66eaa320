/*
 * Checks how filter values are merged into options, and how each kind of value gets its label.
 */
import { getTranslation } from "core/language/useTranslation";
import type { PlaceNames } from "core/location/placeNames";
import { type FacetKind, labelFacet, listOptions } from "./facets";

const facets = {
  cities: [
    { value: "Moscow", count: 2 },
    { value: " MOSCOW ", count: 7 },
    { value: "  ", count: 1 },
  ],
  languages: [],
  topics: [],
  mathas: [],
};

test("lists each value once and always includes the user's own city", () => {
  // " MOSCOW " repeats "moscow" and is dropped, so the count stays 2 and the 7 isn't added. The
  // blank value is skipped, and the missing own city goes first with 0.
  expect(listOptions(facets, "city", " Kazan ")).toEqual([
    { value: "kazan", count: 0 },
    { value: "moscow", count: 2 },
  ]);
  expect(listOptions(facets, "city", "MOSCOW")).toEqual([{ value: "moscow", count: 2 }]);
  expect(listOptions(undefined, "language", "Kazan")).toEqual([]);
});

test.each<[string, FacetKind, string]>([
  ["new delhi", "city", "Нью-Дели"],
  ["вриндаван", "city", "Вриндаван"],
  ["BHAKTI yoga", "topic", "Bhakti yoga"],
  ["de", "language", "DE"],
  ["", "language", ""],
])("%j as a %s is labelled %j", (value, kind, label) => {
  // Returns an unknown name unchanged, which counts as no translation, so "вриндаван" only gets
  // its capital letter.
  const names = { city: (name?: string) => (name === "New Delhi" ? "Нью-Дели" : name) } as PlaceNames;
  expect(labelFacet(value, kind, getTranslation("ru"), names)).toBe(label);
});
