import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { shopCategoriesQuery } from "./shopsQueries";

/** Name of a category. Until loaded, or if unknown, it is derived from the id: "home_goods" becomes "Home Goods". */
export function useCategoryName(category: string): string {
  const { language } = useTranslation();
  const { data } = useRead(shopCategoriesQuery(useUserId()));
  const words = category.replace(/[_-]+/g, " ").replace(/(^|\s)\p{L}/gu, (letter) => letter.toUpperCase());
  return data?.find(({ id }) => id === category)?.label[language] || words;
}
