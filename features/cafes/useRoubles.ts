import { useTranslation } from "core/language/useTranslation";

/** Writes what something costs in a cafe: 1250 ₽, 12,5 ₽. */
export function useRoubles(): (amount: number) => string {
  const { language } = useTranslation();
  return (amount) => `${String(amount).replace(".", language === "ru" ? "," : ".")}\u00A0₽`;
}
