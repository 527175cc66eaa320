/** In the order in which they are shown. */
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
