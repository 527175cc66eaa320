import { useTranslation } from "core/language/useTranslation";

/** Returns the translated name of a tariff, or its code if it has none. */
export function useTariffTitle() {
  const { find } = useTranslation();
  return (code: string): string => find(`videoTariffs.${code}`) ?? code;
}
