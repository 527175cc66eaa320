import { useTranslation } from "core/language/useTranslation";

/** Built-in categories of circles. */
export const circleCategories = [
  "spiritual",
  "yoga",
  "lecture",
  "kirtan",
  "prasad",
  "communication",
  "nature",
  "other",
] as const;

/** Returns the translated name of a category, or the text of a custom one. */
export function useCategoryTitle() {
  const { find } = useTranslation();
  return (category: string): string => find(`videoCircles.categories.${category}`) ?? category;
}
