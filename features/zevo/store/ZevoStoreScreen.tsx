import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import Wallet from "lucide-react-native/icons/wallet";
import { Fragment } from "react";
import { IconLine } from "../kit/IconLine";
import { ProblemCard } from "../kit/ProblemCard";
import { Waiting } from "../kit/Waiting";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoPrimaryButton } from "../kit/ZevoPrimaryButton";
import { ZevoScreenLayout } from "../kit/ZevoScreenLayout";
import { ZevoSectionTitle } from "../kit/ZevoSectionTitle";
import { getZevoStoreSections } from "../records/storeRecords";
import { useBootstrap } from "../useBootstrap";
import { LatestPayout } from "./LatestPayout";
import { Progression } from "./Progression";
import { Purse } from "./Purse";
import { StoreItem } from "./StoreItem";

/** Where the game's bonus Qumari and the wallet's QMX are spent. */
export default function ZevoStoreScreen() {
  const { t } = useTranslation();
  const { bootstrap, isFresh, problem, refetch } = useBootstrap();
  // Offers and balances that were read for an earlier screen could have changed.
  const offers = isFresh ? bootstrap : undefined;
  const { bonusBalance: bonus = 0, realBalance: real = 0 } = offers ?? {};
  const stateOf = new Map(offers?.ownedItems.map(({ code, state }) => [code, state]));
  return (
    <ZevoScreenLayout
      badge={t("portal.zevo.badge")}
      title={t("portal.zevo.store.title")}
      subtitle={t("portal.zevo.store.subtitle")}
    >
      <Purse balances={offers && { bonus, real }} bootstrap={bootstrap} />
      {offers || problem ? null : (
        <ZevoCard>
          <Waiting />
        </ZevoCard>
      )}
      <LatestPayout reward={bootstrap?.recentRewards[0]} />
      <Progression bootstrap={bootstrap} />
      {getZevoStoreSections(offers?.storeItems ?? []).map(({ id, items }) => (
        <Fragment key={id}>
          <ZevoSectionTitle title={t(`portal.zevo.store.sections.${id}`)} />
          <ZevoCard>
            {items.map((item) => (
              <StoreItem
                key={item.code}
                item={item}
                balances={{ bonus, real }}
                ownedState={stateOf.get(item.code)}
                isForOthers={id === "gifts" || id === "dharmaFund"}
              />
            ))}
          </ZevoCard>
        </Fragment>
      ))}
      <ProblemCard problem={problem} onRetry={refetch} />
      <ZevoPrimaryButton label={t("portal.zevo.actions.wallet")} onPress={() => open("Wallet")} />
      <ZevoPrimaryButton
        tone="night"
        label={t("portal.zevo.actions.pass")}
        onPress={() => open("ZevoPass")}
      />
      <ZevoCard tone="night">
        <IconLine icon={Wallet}>{t("portal.zevo.store.walletHint")}</IconLine>
      </ZevoCard>
    </ZevoScreenLayout>
  );
}
