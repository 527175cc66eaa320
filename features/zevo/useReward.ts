import { useTranslation } from "core/language/useTranslation";
import { withSign } from "./match/matchFigures";
import type { ZevoRecentReward } from "./records/bootstrap";

/** Formats a reward: "+10", "bonus Qumari". */
export function useReward(): (reward: ZevoRecentReward) => { amount: string; currency: string } {
  const { find } = useTranslation();
  return ({ amount, currency }) => ({
    amount: withSign(amount),
    currency: find(`portal.zevo.currencies.${currency}`) ?? currency,
  });
}
