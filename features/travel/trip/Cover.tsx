/*
 * Draws the head of a trip page: a picture or a mountain sign as the backdrop, with theme, title
 * and route in front of it at the bottom. The backdrop layers fill the cover absolutely and come
 * first in the markup, so the words are painted over them. Theme and route are left out when their
 * lookups give nothing.
 */
import { getMediaUrl } from "core/api/media";
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import MapPin from "lucide-react-native/icons/map-pin";
import Mountain from "lucide-react-native/icons/mountain";
import { StyleSheet, View } from "react-native";
import { nameRoute } from "../nameRoute";
import { getYatraThemeLabel } from "../vocabulary";
import type { Yatra } from "../yatraRecords";

/**
 * A minimum rather than a fixed height: a long title or route makes the cover grow beyond it.
 */
export const coverHeight = 350;

export function Cover({ yatra }: { yatra: Yatra }) {
  const { language } = useTranslation();
  // The gradient colour lies behind both backdrops, so it also shows until the picture has loaded.
  const { colors, onAccent, role } = useTheme();
  // With a picture, a black gradient darkens the top and bottom and leaves the middle clear, which
  // keeps the white words legible on bright photos.
  const { title, theme, coverImageUrl } = yatra;
  const route = nameRoute(yatra);
  const label = getYatraThemeLabel(theme, language);
  return (
    <View style={[styles.cover, { backgroundColor: role.gradient[1] }]}>
      {coverImageUrl ? (
        <>
          <Image
            source={getMediaUrl(coverImageUrl)}
            style={StyleSheet.absoluteFill}
            transition={160}
            alt=""
          />
          <LinearGradient
            colors={["rgba(0,0,0,0.6)", "rgba(0,0,0,0)", "rgba(0,0,0,0.8)"]}
            style={StyleSheet.absoluteFill}
          />
        </>
      ) : (
        <View style={[StyleSheet.absoluteFill, styles.sign]}>
          <Mountain size={110} strokeWidth={1} color={role.accent} />
        </View>
      )}
      <View style={styles.words}>
        {label ? (
          <Text
            kind="caption"
            lines={1}
            style={[styles.theme, { backgroundColor: colors.accent, color: onAccent }]}
          >
            {label}
          </Text>
        ) : null}
        <Text kind="display" selectable style={styles.title}>
          {title}
        </Text>
        {route ? (
          <View style={styles.line}>
            <MapPin size={17} color="#FFFFFF" />
            <Text kind="strong" lines={2} style={styles.route}>
              {route}
            </Text>
          </View>
        ) : null}
      </View>
    </View>
  );
}

/**
 * The top padding of 64 exceeds the 56 minimum height of BackBar, so a tall block of words starts
 * below the bar.
 */
const styles = StyleSheet.create({
  cover: { minHeight: coverHeight, paddingTop: 64, justifyContent: "flex-end" },
  sign: { alignItems: "center", paddingTop: 64, opacity: 0.7 },
  words: { padding: 16, gap: 8, width: "100%", maxWidth: 640, alignSelf: "center" },
  theme: {
    alignSelf: "flex-start",
    paddingHorizontal: 14,
    paddingVertical: 5,
    borderRadius: 14,
    overflow: "hidden",
    fontWeight: "700",
  },
  title: { fontSize: 27, lineHeight: 34, color: "#FFFFFF" },
  line: { flexDirection: "row", alignItems: "center", gap: 6 },
  route: { flex: 1, color: "#FFFFFF" },
});
