import { WEB_SITE_URL } from "core/api/config";
import { share } from "core/files/handOut";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { useAction } from "core/query/useAction";
import { shades } from "core/theme/shades";
import { BackButton } from "core/ui/BackButton";
import { IconButton } from "core/ui/IconButton";
import { useTheme } from "core/ui/useTheme";
import { AssistantChatButton } from "features/chat";
import { BalancePill } from "features/wallet";
import Share2 from "lucide-react-native/icons/share-2";
import { StyleSheet, View } from "react-native";
import type { BookableService } from "../serviceRecords";

interface Props {
  service: BookableService;
  isOverText: boolean;
}

/** Float over the cover. Over the text below it they stand on a ground of their own. */
export function PageButtons({ service: { id, title, description }, isOverText }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const link = `${WEB_SITE_URL}/services/${id}`;
  const sharing = useAction(() =>
    share({ message: t("portal.serviceDetail.shareMessage", { title, description, link }) }),
  );
  return (
    <View style={[styles.bar, isOverText && { backgroundColor: colors.background }]}>
      <BackButton isOnPicture onPress={() => goBackOr("ServicesHome")} />
      <View style={styles.space} />
      <AssistantChatButton size={36} />
      <View style={styles.pill}>
        <BalancePill size="small" lightMode />
      </View>
      <View style={styles.round}>
        <IconButton icon={Share2} label={t("chat.share")} color="#FFFFFF" size={20} onPress={sharing.run} />
      </View>
    </View>
  );
}

const shade = "rgba(10,10,20,0.45)";

const styles = StyleSheet.create({
  bar: {
    position: "absolute",
    zIndex: 1,
    top: 0,
    left: 0,
    right: 0,
    paddingVertical: 8,
    paddingHorizontal: 12,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    pointerEvents: "box-none",
  },
  space: { flex: 1, pointerEvents: "none" },
  round: { borderRadius: 22, backgroundColor: shade },
  // Its small figures have to be read on snow, too.
  pill: { borderRadius: 22, backgroundColor: shades.words, paddingHorizontal: 4 },
});
