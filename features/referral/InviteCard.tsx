/*
 * Draws the invitation as a tall picture with the logo, the user's name, a QR code of the link and
 * the address of the website. The caller passes a ref, waits until the card is mounted and then
 * captures the view behind it. Nothing here is meant to be seen or touched on the screen itself,
 * so the card lies far to the left and is hidden from screen readers.
 */
import background from "assets/invite_bg.png";
import logo from "assets/logo_tilak.png";
import { WEB_SITE_URL } from "core/api/config";
import { useTranslation } from "core/language/useTranslation";
import { useUser } from "core/session/UserProvider";
import { QrCode } from "core/ui/QrCode";
import { Text } from "core/ui/Text";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import Gift from "lucide-react-native/icons/gift";
import type { Ref } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";

interface Props {
  /**
   * Attached to the card itself and not to the shifted wrapper, so a capture holds just the card.
   */
  ref: Ref<View>;
  webLink: string;
}

/** Picture for stories. Rendered outside the visible area, for `captureView`. */
export function InviteCard({ ref, webLink }: Props) {
  const { t } = useTranslation();
  // The spiritual name comes first. An empty one falls back to the other name because of the ||,
  // and without a user the frame stays empty.
  const { user } = useUser();
  const window = useWindowDimensions();
  // Follows the window up to 430 points, and the other sizes derive from it. A window of 390 gives
  // a card of 390 × 624 with a QR code of 195, while one of 1024 gives 430 × 688 and 215.
  const width = Math.min(window.width, 430);
  // Without collapsable={false}, Android may drop a view that only does layout from the native
  // tree, and the ref would have nothing to capture.
  return (
    <View style={styles.aside} aria-hidden>
      <View ref={ref} collapsable={false} style={{ width, height: width * 1.6 }}>
        <LinearGradient colors={["#1A1A2E", "#12122B", "#0A0A14"]} style={styles.card}>
          <Image source={background} style={[StyleSheet.absoluteFill, styles.picture]} alt="" />
          <View style={styles.part}>
            <Image source={logo} style={styles.logo} alt="" />
            <Text kind="strong" style={styles.product}>
              SELVARA
            </Text>
          </View>
          <View style={styles.part}>
            <Text kind="title" align="center">
              {t("referralScreen.cardTitle")}
            </Text>
            <View style={styles.name}>
              <Text kind="strong" lines={2} align="center">
                {user?.spiritualName || user?.karmicName}
              </Text>
            </View>
            <View style={styles.plate}>
              <QrCode
                value={webLink}
                size={width / 2}
                quietZone={10}
                color="#1A1A2E"
                background="#FFFFFF"
                label={t("referralScreen.qrTitle")}
              />
            </View>
            <View style={styles.bonus}>
              <Gift size={20} color={amber} />
              <Text kind="strong">{t("referralScreen.welcomeBonus")}</Text>
            </View>
          </View>
          <View style={styles.part}>
            <Text kind="caption" tone="secondary" align="center" style={styles.tagline}>
              {t("referralScreen.cardTagline")}
            </Text>
            <Text kind="label" style={styles.site}>
              {WEB_SITE_URL.replace(/^https?:\/\//, "")}
            </Text>
          </View>
        </LinearGradient>
      </View>
    </View>
  );
}

/**
 * Must stay above the styles, which read it as soon as the module loads.
 */
const amber = "#F59E0B";
/**
 * The wrapper is absolute, so it takes no room in the screen's layout. As the card is at most 430
 * wide, its right edge ends at -1570 or further left, outside the window.
 */
const styles = StyleSheet.create({
  aside: { position: "absolute", top: 0, left: -2000 },
  card: { flex: 1, justifyContent: "space-between", alignItems: "center", padding: 24 },
  picture: { opacity: 0.2 },
  part: { alignItems: "center", gap: 10, maxWidth: "100%" },
  logo: { width: 64, height: 64, borderRadius: 32, borderWidth: 2, borderColor: amber },
  product: { letterSpacing: 6 },
  name: {
    maxWidth: "100%",
    paddingHorizontal: 16,
    paddingVertical: 6,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: amber,
    backgroundColor: "rgba(245, 158, 11, 0.16)",
  },
  plate: { padding: 6, borderRadius: 16, backgroundColor: "#FFFFFF" },
  bonus: { flexDirection: "row", alignItems: "center", gap: 8 },
  tagline: { fontStyle: "italic" },
  site: { color: amber },
});
