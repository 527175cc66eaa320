import type { ServiceTariff } from "./serviceRecords";

/** 0 where nothing has a price, or something has none. */
export const getLowestPrice = (tariffs: Pick<ServiceTariff, "price">[]): number =>
  tariffs.length > 0 ? Math.min(...tariffs.map(({ price }) => price)) : 0;

interface Balance {
  balance: number;
  bonusBalance: number;
}

/** How much is missing from the wallet. Of the community's own services the bonus balance pays a share. */
export function findShortfall(
  { price, maxBonusQmxPercent }: Pick<ServiceTariff, "price" | "maxBonusQmxPercent">,
  isSelvara: boolean,
  { balance, bonusBalance }: Balance,
): number {
  // Multiplied first, as the server does: 29 % of 100 would come out as 28 otherwise.
  const mostBonus = isSelvara ? Math.floor((price * maxBonusQmxPercent) / 100) : 0;
  const missing = price - Math.min(bonusBalance, mostBonus) - balance;
  return Math.max(0, Math.round(missing * 100) / 100);
}
