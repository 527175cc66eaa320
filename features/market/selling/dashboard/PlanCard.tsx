/*
 * Shows the seller's current plan and offers plan changes and a shop boost for sale. Every button
 * stands for an Offer that carries its own price, service call and result texts, so a single
 * purchase hook can run them all. A press leads through the payment question to the offer's buy
 * function, then to a refresh of wallet and market data and a success dialog.
 */
import { failureText, UserError } from "core/api/failure";
import { useFormat } from "core/language/useFormat";
import { type TextKey, useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { dialog } from "core/ui/dialog";
import { PartState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { useAskToPay } from "features/wallet";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { marketKeys } from "../../marketQueries";
import type { ShopPlanStatus } from "../../marketRecords";
import { marketService } from "../../marketService";
import { shopPlanQuery } from "../sellerQueries";

/** A plan or promotion that a seller can buy. */
interface Offer {
  code: string;
  title: string;
  price: number;
  /** Additional warning in the confirmation. */
  warning?: string;
  /**
   * Gets the same price that the confirmation showed, so the amount agreed to and the amount sent
   * can't differ.
   */
  buy: (price: number) => Promise<unknown>;
  done: TextKey;
  failed: TextKey;
}

/** Names and prices in QMX, the same in every language. */
const plans: Partial<Record<string, { title: string; price: number }>> = {
  pro_shop: { title: "Pro 299", price: 299 },
  plus_shop: { title: "Plus 699", price: 699 },
};

/** The shop's plan and product limit, with upgrades and promotions to buy. */
export function PlanCard({ shopId }: { shopId: number }) {
  const { t } = useTranslation();
  const reading = useRead(shopPlanQuery(useUserId()));
  const { run, isRunning, wanted } = usePurchase();
  const plan = reading.data;
  // Turns a plan code into an offer. A code not listed in plans is sold as the basic plan at price
  // 0. The warning depends on the current plan, not on the target: a seller on "pro_shop" gets it
  // for each change, while one whose current plan isn't listed gets none.
  const changeTo = (code: string): Offer => ({
    code,
    ...(plans[code] ?? { title: t("market.plan.basic"), price: 0 }),
    warning: plans[plan?.planCode ?? ""] && t("market.plan.lost"),
    buy: (price) => marketService.subscribeShopPlan(code, price),
    done: "market.plan.updated",
    failed: "market.plan.failed",
  });
  // Offered whatever the plan is. While the plan is loading or failed to load there are no other
  // offers, so this is the only button. The same object goes into the list below, which lets offer
  // === boost pick it out as the primary button.
  const boost: Offer = {
    code: "shop_city_boost_24h",
    title: t("market.plan.boost"),
    price: 20,
    buy: (price) => marketService.applyShopGeoBoost(shopId, price),
    done: "market.plan.boosted",
    failed: "market.plan.boostFailed",
  };
  return (
    <Card>
      {plan ? <Plan plan={plan} /> : <PartState query={reading} />}
      <View style={styles.offers}>
        {[...(plan?.others ?? []).map(changeTo), boost].map((offer) => (
          <Button
            key={offer.code}
            kind={offer === boost ? "primary" : "secondary"}
            title={offer.title}
            onPress={() => run(offer)}
            busy={isRunning && wanted === offer.code}
            disabled={isRunning && wanted !== offer.code}
            style={styles.offer}
          />
        ))}
      </View>
    </Card>
  );
}

function Plan({ plan: { planTitle, productsLimit, currentProducts } }: { plan: ShopPlanStatus }) {
  const { t } = useTranslation();
  const format = useFormat();
  // A limit of 0 counts as unlimited, just like a missing one.
  const limit = productsLimit ? format.number(productsLimit) : t("market.plan.unlimited");
  const facts = [
    t("market.plan.limit", { limit }),
    t("market.plan.current", { number: format.number(currentProducts) }),
  ];
  return (
    <>
      <Text kind="strong">{t("market.plan.title", { title: planTitle })}</Text>
      <Text kind="caption" tone="secondary">
        {facts.join(" • ")}
      </Text>
    </>
  );
}

/** Allows one purchase at a time across all buttons. */
function usePurchase() {
  const { t } = useTranslation();
  const userId = useUserId();
  const askToPay = useAskToPay();
  // Code of the offer last started. It isn't cleared afterwards, so it means something only
  // together with isRunning.
  const [wanted, setWanted] = useState("");
  const purchase = useAction(
    async ({ code, price, buy, done, failed }: Offer) => {
      // Set before the purchase is awaited, so that the pressed button shows as busy and the
      // others are disabled meanwhile.
      setWanted(code);
      // Rethrows a failure as a UserError with readable text, handing over the offer's own failed
      // message and keeping the original error as the cause.
      await buy(price).catch((error) => {
        throw new UserError(failureText(error, t, t(failed)), { cause: error });
      });
      return done;
    },
    {
      confirm: ({ title, price, warning }) => askToPay(title, price, warning),
      invalidates: [[userId, "wallet"], marketKeys.all(userId)],
      // The purchase returns the offer's text key, which is translated only here.
      onSuccess: (done) => void dialog.alert({ title: t("common.success"), message: t(done) }),
    },
  );
  return { ...purchase, wanted };
}

const styles = StyleSheet.create({
  offers: { flexDirection: "row", flexWrap: "wrap", gap: 8, marginTop: 4 },
  offer: { maxWidth: "100%", minHeight: 44, paddingVertical: 8, paddingHorizontal: 16 },
});
