/*
 * Draws the header of the services catalogue: a back button, the title and subtitle, the assistant
 * button and the balance, laid over a picture. With reduced visuals the picture, its dark veil and
 * the text shadows are left out, and a plain colour from the theme's gradient remains.
 */
import banner from "assets/services_banner_bg.jpg";
import { useScreenPlace } from "core/frame/ScreenPlace";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { BackButton } from "core/ui/BackButton";
import { MaxFontScale, Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import { AssistantChatButton } from "features/chat";
import { BalancePill } from "features/wallet";
import { StyleSheet, View } from "react-native";
import { useIsReduced } from "../ServicesScreen";

export function Banner() {
  const { t } = useTranslation();
  const { role } = useTheme();
  // Used twice with opposite signs. With a `top` of 40 the banner starts 40 higher, and the
  // padding of 40 puts the row back where it was, so only the background moves up.
  const { top } = useScreenPlace();
  const isReduced = useIsReduced();
  return (
    // Extends the picture behind the status bar.
    <View style={[styles.banner, { marginTop: -top, paddingTop: top, backgroundColor: role.gradient[1] }]}>
      {isReduced ? null : (
        <>
          <Image source={banner} style={StyleSheet.absoluteFill} contentPosition="center" alt="" />
          <View style={[StyleSheet.absoluteFill, styles.veil]} />
        </>
      )}
      <View style={styles.row}>
        <BackButton isOnPicture onPress={() => goBackOr("Portal")} />
        <MaxFontScale value={1.2}>
          <View style={styles.names}>
            <Text kind="title" isTitle lines={1} style={[styles.title, !isReduced && styles.shadow]}>
              {t("portal.servicesHome.headerTitle")}
            </Text>
            <Text kind="caption" lines={2} style={[styles.subtitle, !isReduced && styles.shadow]}>
              {t("portal.servicesHome.headerSubtitle")}
            </Text>
          </View>
        </MaxFontScale>
        <AssistantChatButton size={36} />
        <BalancePill size="small" lightMode />
      </View>
    </View>
  );
}

/**
 * The row's height is fixed, which is why the lines and the font scale of the names are limited:
 * at a scale of 1.2, two subtitle lines take about 2 × 13 × 1.2 = 31. Both texts are white in
 * every theme, so whatever lies behind them has to be dark enough.
 */
const styles = StyleSheet.create({
  banner: { overflow: "hidden" },
  veil: { backgroundColor: "rgba(0,0,0,0.4)" },
  row: { height: 84, flexDirection: "row", alignItems: "center", gap: 8, paddingHorizontal: 12 },
  names: { flex: 1 },
  title: { color: "#FFFFFF" },
  subtitle: {
    color: "#FFFFFF",
    fontSize: 11,
    lineHeight: 13,
    fontWeight: "700",
    letterSpacing: 0.4,
    textTransform: "uppercase",
  },
  shadow: {
    textShadowColor: "rgba(0,0,0,0.6)",
    textShadowRadius: 6,
    textShadowOffset: { width: 0, height: 1 },
  },
});
