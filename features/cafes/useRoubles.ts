/*
 * Turns amounts into price texts whose decimal sign follows the app's language, without rounding
 * or padding.
 */
import { useTranslation } from "core/language/useTranslation";

/** Returns a formatter for prices: 1250 ₽, 12,5 ₽. */
export function useRoubles(): (amount: number) => string {
  const { language } = useTranslation();
  return (amount) => `${String(amount).replace(".", language === "ru" ? "," : ".")}\u00A0₽`;
}
