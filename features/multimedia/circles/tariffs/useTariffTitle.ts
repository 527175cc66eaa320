import { useTranslation } from "core/language/useTranslation";

/** Names a tariff as people read it; one that nobody has named, by its code. */
export function useTariffTitle() {
  const { find } = useTranslation();
  return (code: string): string => find(`videoTariffs.${code}`) ?? code;
}
