import type { ServiceTariff } from "./serviceRecords";

/** 0 if there are no tariffs, or if one is free. */
export const getLowestPrice = (tariffs: Pick<ServiceTariff, "price">[]): number =>
  tariffs.length > 0 ? Math.min(...tariffs.map(({ price }) => price)) : 0;

interface Balance {
  balance: number;
  bonusBalance: number;
}

/** Amount missing in the wallet. For the community's own services, bonus QMX cover part of the price. */
export function findShortfall(
  { price, maxBonusQmxPercent }: Pick<ServiceTariff, "price" | "maxBonusQmxPercent">,
  isSelvara: boolean,
  { balance, bonusBalance }: Balance,
): number {
  // Multiplies before dividing, like the server. Otherwise 29 % of 100 would be 28.
  const maxBonus = isSelvara ? Math.floor((price * maxBonusQmxPercent) / 100) : 0;
  const missing = price - Math.min(bonusBalance, maxBonus) - balance;
  return Math.max(0, Math.round(missing * 100) / 100);
}
