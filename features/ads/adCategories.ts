/** What an ad can be about, in the order in which people see it. */
export const adCategories = [
  "yoga_wellness",
  "ayurveda",
  "goods",
  "services",
  "housing",
  "furniture",
  "spiritual",
  "education",
  "events",
  "charity",
] as const;
export type AdCategory = (typeof adCategories)[number];
