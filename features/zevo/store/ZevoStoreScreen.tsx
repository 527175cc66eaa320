/*
 * Puts the store together from the bootstrap data: balances, latest reward, next goals and the
 * shelves. `WithBootstrap` supplies the data and tells whether it is fresh. The buttons to the
 * wallet and the pass stand outside of it, so they don't depend on the data.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import Wallet from "lucide-react-native/icons/wallet";
import { IconLine } from "../kit/IconLine";
import { Waiting } from "../kit/Waiting";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoPrimaryButton } from "../kit/ZevoPrimaryButton";
import { ZevoScreenLayout } from "../kit/ZevoScreenLayout";
import { WithBootstrap } from "../WithBootstrap";
import { LatestPayout } from "./LatestPayout";
import { Progression } from "./Progression";
import { Purse } from "./Purse";
import { Shelves } from "./Shelves";

/** Store for the game's bonus Qumari and the wallet's QMX. */
export default function ZevoStoreScreen() {
  const { t } = useTranslation();
  // Until the data is fresh, a waiting card is shown and the shelves are missing, because buying
  // relies on the balances in that data. The purse, the reward and the goals are already shown
  // from the older data. The first recent reward is undefined if the list is empty, which
  // `LatestPayout` accepts.
  return (
    <ZevoScreenLayout
      badge={t("portal.zevo.badge")}
      title={t("portal.zevo.store.title")}
      subtitle={t("portal.zevo.store.subtitle")}
    >
      <WithBootstrap>
        {(bootstrap, isFresh) => (
          <>
            <Purse bootstrap={bootstrap} isFresh={isFresh} />
            {isFresh ? null : (
              <ZevoCard>
                <Waiting />
              </ZevoCard>
            )}
            <LatestPayout reward={bootstrap.recentRewards[0]} />
            <Progression bootstrap={bootstrap} />
            {isFresh ? <Shelves bootstrap={bootstrap} /> : null}
          </>
        )}
      </WithBootstrap>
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
