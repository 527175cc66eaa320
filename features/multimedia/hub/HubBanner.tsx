/*
 * Draws the hub's header picture with a back button and titles on it, extended upwards by the
 * height of the status bar.
 */
import banner from "assets/amrella_media_bg.jpg";
import { useTranslation } from "core/language/useTranslation";
import { goBackOr } from "core/navigation/open";
import { BackButton } from "core/ui/BackButton";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import { StyleSheet, View } from "react-native";

/** Header image with the section's title. */
export function HubBanner({ top }: { top: number }) {
  const { t } = useTranslation();
  const { dark } = useTheme();
  // The inset is added to both height and padding: with a top of 47, the banner is 287 high and
  // its content starts at 59. Later children paint over earlier ones, so the dark layer must stay
  // between the image and the titles to keep the white text legible.
  return (
    <View style={[styles.banner, { height: bannerHeight + top, paddingTop: top + 12 }]}>
      <Image source={banner} style={StyleSheet.absoluteFill} contentPosition="center" alt="" />
      <View style={[StyleSheet.absoluteFill, { backgroundColor: `rgba(0, 0, 0, ${dark ? 0.3 : 0.2})` }]} />
      <BackButton isOnPicture onPress={() => goBackOr("Portal")} />
      <View style={styles.titles}>
        <Text kind="display" isTitle lines={1} style={styles.words}>
          Amrella Media
        </Text>
        <Text kind="label" lines={2} style={styles.words}>
          {t("multimedia.hub.subtitle")}
        </Text>
      </View>
    </View>
  );
}

/**
 * Height without the status bar's inset. MultimediaHubScreen compares the scroll offset with it,
 * so both must keep the same meaning.
 */
export const bannerHeight = 240;

const styles = StyleSheet.create({
  banner: {
    flexDirection: "row",
    alignItems: "flex-start",
    gap: 12,
    paddingHorizontal: 16,
    borderBottomLeftRadius: 32,
    borderBottomRightRadius: 32,
    overflow: "hidden",
  },
  titles: { flex: 1 },
  words: {
    color: "#FFFFFF",
    textShadowColor: "rgba(0, 0, 0, 0.6)",
    textShadowRadius: 8,
    textShadowOffset: { width: 0, height: 1 },
  },
});
