/*
 * Sells a paid promotion for one product. A press fetches the tariffs, picks one, asks the seller
 * to agree and only then orders the promotion, after which wallet and market data are refreshed.
 */
import { UserError } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import Megaphone from "lucide-react-native/icons/megaphone";
import { marketKeys } from "../../marketQueries";
import { marketService } from "../../marketService";

/** Lists a product at the top of the market for a day, for a fee. */
export function PromoteButton({ productId, disabled }: { productId: number; disabled: boolean }) {
  const { t } = useTranslation();
  const userId = useUserId();
  const promote = async () => {
    const tariffs = await marketService.getPromotionTariffs();
    // Prefers the tariff with the code "product_24h" and otherwise takes the first one scoped to
    // products. With neither, the error stops the process before the seller is asked anything.
    const tariff =
      tariffs.find(({ code }) => code === "product_24h") ?? tariffs.find(({ scope }) => scope === "product");
    if (!tariff) throw new UserError(t("market.product.promotion.unavailable"));
    const isAgreed = await dialog.confirm({
      title: t("market.product.promotion.button"),
      message: t("market.product.promotion.charge"),
      yes: t("wallet.payment.agree"),
    });
    // Declining isn't a failure: the action ends without a code, and onSuccess then shows no
    // message.
    if (!isAgreed) return undefined;
    // Sends the code of the tariff that was found, which may be the fallback.
    await marketService.promoteProduct(productId, tariff.code);
    return tariff.code;
  };
  const promotion = useAction(promote, {
    invalidates: [[userId, "wallet"], marketKeys.all(userId)],
    onSuccess: (code) => {
      if (!code) return;
      const message = t("market.product.promotion.done", { code });
      void dialog.alert({ title: t("common.success"), message });
    },
    onFailure: (error) => showFailure(error, "market.product.promotion.failed"),
  });
  return (
    <Button
      kind="secondary"
      icon={Megaphone}
      title={t("market.product.promotion.button")}
      onPress={promotion.run}
      busy={promotion.isRunning}
      disabled={disabled}
    />
  );
}
