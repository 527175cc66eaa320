/*
 * Turns four lists of the bootstrap data into sections of the profile. Each entry is reduced to a
 * name and one line of text, which `Records` gets together with a text for an empty list. Rewards,
 * purchases and gifts are cut to their first four entries in the order received, while owned items
 * are listed in full.
 */
import { useTranslation } from "core/language/useTranslation";
import type { ZevoBootstrap } from "../records/bootstrap";
import { useReward } from "../useReward";
import { useZevoDate } from "../useZevoDate";
import { Records } from "./Records";

/** Maximum number of entries of lists that keep growing. */
const latest = 4;

/** The player's rewards, items, purchases and gifts. */
export function Belongings({ bootstrap }: { bootstrap: ZevoBootstrap }) {
  const { t, find } = useTranslation();
  const { recentRewards, ownedItems, purchaseHistory, giftHistory } = bootstrap;
  const describeReward = useReward();
  const formatDate = useZevoDate();
  // Joins a state and a date into one line. Callers pick the date with `||`, so an empty string is
  // passed over like a missing value: a purchase shows its expiry, else its fulfilment, else the
  // time of purchase.
  const describe = (state: string, when: string) => {
    // A state without a translation is labelled as owned, so the raw code doesn't appear.
    const label = find(`portal.zevo.states.${state}`) ?? t("portal.zevo.states.owned");
    return `${label} · ${formatDate(when)}`;
  };
  return (
    <>
      <Records
        title={t("portal.zevo.results.recentRewardTitle")}
        subtitle={t("portal.zevo.results.progressSubtitle")}
        empty={t("portal.zevo.profile.rewardsEmpty")}
        records={recentRewards.slice(0, latest).map((reward) => {
          // Rewards have no state or date in their line, just the amount and currency that
          // `useReward` works out.
          const { amount, currency } = describeReward(reward);
          return { name: reward.title, line: `${amount} ${currency}` };
        })}
      />
      <Records
        title={t("portal.zevo.profile.inventoryTitle")}
        subtitle={t("portal.zevo.profile.inventorySubtitle")}
        empty={t("portal.zevo.profile.inventoryEmpty")}
        records={ownedItems.map(({ name, state, expiresAt, ownedAt }) => ({
          name,
          line: describe(state, expiresAt || ownedAt),
        }))}
      />
      <Records
        tone="night"
        title={t("portal.zevo.profile.purchasesTitle")}
        subtitle={t("portal.zevo.profile.purchasesSubtitle")}
        empty={t("portal.zevo.profile.purchasesEmpty")}
        records={purchaseHistory
          .slice(0, latest)
          .map(({ itemName, state, expiresAt, fulfilledAt, purchasedAt }) => ({
            name: itemName,
            line: describe(state, expiresAt || fulfilledAt || purchasedAt),
          }))}
      />
      <Records
        title={t("portal.zevo.profile.giftsTitle")}
        subtitle={t("portal.zevo.profile.giftsSubtitle")}
        empty={t("portal.zevo.profile.giftsEmpty")}
        records={giftHistory.slice(0, latest).map(({ itemName, status, deliveredAt, sentAt }) => ({
          name: itemName,
          line: describe(status, deliveredAt || sentAt),
        }))}
      />
    </>
  );
}
