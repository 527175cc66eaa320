import { useTranslation } from "core/language/useTranslation";

/** What a circle can be about. */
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

/** Names a category as people read it; one that nobody has named, as it was typed. */
export function useCategoryTitle() {
  const { find } = useTranslation();
  return (category: string): string => find(`videoCircles.categories.${category}`) ?? category;
}
