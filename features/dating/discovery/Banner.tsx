import banner from "assets/dating_banner_bg.jpg";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { inscription } from "core/theme/inscription";
import { IconButton } from "core/ui/IconButton";
import { PictureHeader } from "core/ui/PictureHeader";
import { AssistantChatButton } from "features/chat";
import { BalancePill } from "features/wallet";
import ChartColumn from "lucide-react-native/icons/chart-column";

export function Banner({ onCounts }: { onCounts: () => void }) {
  const { t } = useTranslation();
  const title = t("dating.dating");
  return (
    <PictureHeader
      isTall
      picture={banner}
      title={title}
      titleStyle={inscription(title)}
      detail={t("dating.findSoulmate")}
      onBack={() => goBackOr("Portal")}
    >
      <IconButton icon={ChartColumn} label={t("dating.totalProfiles")} color="#FFFFFF" onPress={onCounts} />
      <AssistantChatButton size={36} />
      <BalancePill size="small" lightMode />
    </PictureHeader>
  );
}
