/*
 * Draws the market's picture header with title, subtitle, back action, assistant button and wallet
 * balance.
 */
import banner from "assets/market_banner_bg.jpg";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { PictureHeader } from "core/ui/PictureHeader";
import { AssistantChatButton } from "features/chat";
import { BalancePill } from "features/wallet";

/**
 * The default also applies when the prop is passed as undefined, as MarketHomeScreen does if it
 * got no `onBack` itself.
 */
export function MarketBanner({ onBack = () => goBackOr("Portal") }: { onBack?: () => void }) {
  const { t } = useTranslation();
  return (
    <PictureHeader
      picture={banner}
      position={{ top: "78%", left: "50%" }}
      title={t("market.title")}
      detail={t("market.subtitle")}
      onBack={onBack}
    >
      <AssistantChatButton size={36} />
      <BalancePill size="small" lightMode />
    </PictureHeader>
  );
}
