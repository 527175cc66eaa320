import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { shopCategoriesQuery } from "./shopsQueries";

/** Shops carry a category's id. Until its name is known, or where it has none, the id does: "home_goods" is "Home Goods". */
export function useCategoryName(category: string): string {
  const { language } = useTranslation();
  const { data } = useRead(shopCategoriesQuery(useUserId()));
  const words = category.replace(/[_-]+/g, " ").replace(/(^|\s)\p{L}/gu, (letter) => letter.toUpperCase());
  return data?.find(({ id }) => id === category)?.label[language] || words;
}
