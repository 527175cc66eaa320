/*
 * Holds the fixed words for trips and stays, and turns such a word into a label in the given
 * language. The label functions differ only in the group of keys they search, so the shelter type
 * "ashram" is looked up as `travel.shelterTypes.ashram`. An empty word skips the lookup and comes
 * back empty.
 */
import type { Language } from "core/language/languages";
import { getTranslation } from "core/language/useTranslation";

/** Destinations, in display order. */
export const yatraThemes = [
  "vrindavan",
  "mayapur",
  "jagannath_puri",
  "tirupati",
  "varanasi",
  "haridwar",
  "rishikesh",
  "navadhama",
  "char_dham",
  "other",
] as const;

export const shelterTypes = ["ashram", "guesthouse", "homestay", "room", "apartment", "dharamsala"] as const;

export const shelterAmenities = [
  "wifi",
  "ac",
  "hot_water",
  "prasadam",
  "kitchen",
  "laundry",
  "parking",
  "temple_near",
] as const;

export const getYatraThemeLabel = (theme: string, language: Language) => findLabel("themes", theme, language);

export const getShelterTypeLabel = (type: string, language: Language) =>
  findLabel("shelterTypes", type, language);

export const getAmenityLabel = (amenity: string, language: Language) =>
  findLabel("amenities", amenity, language);

/** Unknown values from a newer server are shown as they are. */
const findLabel = (kind: string, word: string, language: Language): string =>
  (word && getTranslation(language).find(`travel.${kind}.${word}`)) || word;
