import banner from "assets/market_banner_bg.jpg";
import { useScreenPlace } from "core/frame/ScreenPlace";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import { Image } from "expo-image";
import { AssistantChatButton } from "features/chat";
import { BalancePill } from "features/wallet";
import ArrowLeft from "lucide-react-native/icons/arrow-left";
import { StatusBar, StyleSheet, View } from "react-native";

/** The market's name on its picture, which reaches up behind the phone's own bar. */
export function MarketBanner({ onBack = () => goBackOr("Portal") }: { onBack?: () => void }) {
  const { t } = useTranslation();
  const { top, isInFront } = useScreenPlace();
  return (
    <View style={[styles.banner, { marginTop: -top, paddingTop: top + 12 }]}>
      <Image
        source={banner}
        style={StyleSheet.absoluteFill}
        contentPosition={{ top: "78%", left: "50%" }}
        alt=""
      />
      <View style={[StyleSheet.absoluteFill, styles.veil]} />
      {isInFront ? <StatusBar barStyle="light-content" /> : null}
      <View style={styles.back}>
        <IconButton icon={ArrowLeft} label={t("common.back")} color="#FFFFFF" onPress={onBack} />
      </View>
      <View style={styles.titles}>
        <Text kind="title" lines={1} style={styles.title}>
          {t("market.title")}
        </Text>
        <Text kind="caption" lines={2} style={styles.subtitle}>
          {t("market.subtitle")}
        </Text>
      </View>
      <AssistantChatButton size={36} />
      <BalancePill size="small" lightMode />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 12,
    paddingBottom: 12,
    overflow: "hidden",
  },
  veil: { backgroundColor: "rgba(0, 0, 0, 0.4)" },
  back: { borderRadius: 22, backgroundColor: "rgba(255, 255, 255, 0.2)" },
  titles: { flex: 1 },
  title: { fontSize: 19, lineHeight: 25, color: "#FFFFFF" },
  subtitle: { fontSize: 10, lineHeight: 13, textTransform: "uppercase", color: "#FFFFFF" },
});
