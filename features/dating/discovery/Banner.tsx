/*
 * Draws the top of the dating section in three parts that DatingScreen and ListHead put in
 * different places. Banner is the fixed header, BannerTitle is the first thing in the scrolling
 * list, and Ground is the backdrop behind both. They share no state, but they depend on each other
 * visually: the white text and buttons are readable only on the darkened picture that Ground
 * draws.
 */
import banner from "assets/dating_banner_bg.jpg";
import { useScreenPlace } from "core/frame/ScreenPlace";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { inscription } from "core/theme/inscription";
import { BackButton } from "core/ui/BackButton";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import { AssistantChatButton } from "features/chat";
import { BalancePill } from "features/wallet";
import ChartColumn from "lucide-react-native/icons/chart-column";
import { StyleSheet, View } from "react-native";

/** Buttons that stay in place while the list scrolls. Small phones need the rest of the space for the photos. */
export function Banner({ onCounts }: { onCounts: () => void }) {
  // The empty flexible view in the row takes up the free width, which keeps the back button at the
  // left and pushes the other three to the right.
  const { t } = useTranslation();
  return (
    <View style={styles.bar}>
      <BackButton isOnPicture onPress={() => goBackOr("Portal")} />
      <View style={styles.space} />
      <IconButton icon={ChartColumn} label={t("dating.totalProfiles")} color="#FFFFFF" onPress={onCounts} />
      <AssistantChatButton size={36} />
      <BalancePill size="small" lightMode />
    </View>
  );
}

/** Title above the same picture. It scrolls away with the list. */
export function BannerTitle() {
  const { t } = useTranslation();
  // Kept in a variable because inscription has to choose its style for the very text that is
  // shown.
  const title = t("dating.dating");
  return (
    <View>
      <Text kind="title" isTitle lines={1} align="center" style={[styles.title, inscription(title)]}>
        {title}
      </Text>
      <Text kind="caption" lines={2} align="center" style={styles.detail}>
        {t("dating.findSoulmate")}
      </Text>
    </View>
  );
}

/** Picture behind both, which fades into the background of the user's role. */
export function Ground() {
  const { role } = useTheme();
  // The picture starts at the top edge of the screen, so the top inset is added to its 128 points:
  // an inset of 47 gives 175. The plain gradient begins at the same height, and the overlay ends
  // in that gradient's first colour, so no seam shows. The overlay stays evenly dark for the first
  // 60 percent, here 105 points, and blends after that.
  const height = useScreenPlace().top + 128;
  return (
    <>
      <LinearGradient colors={role.gradient} style={[StyleSheet.absoluteFill, { top: height }]} />
      <View style={{ height }}>
        <Image source={banner} style={StyleSheet.absoluteFill} alt="" />
        <LinearGradient
          colors={["rgba(0, 0, 0, 0.4)", "rgba(0, 0, 0, 0.4)", role.gradient[0]]}
          locations={[0, 0.6, 1]}
          style={StyleSheet.absoluteFill}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 12, paddingVertical: 6 },
  space: { flex: 1 },
  title: { fontSize: 26, lineHeight: 32, color: "#FFFFFF" },
  detail: { fontSize: 11, lineHeight: 14, textTransform: "uppercase", color: "#FFFFFF" },
});
