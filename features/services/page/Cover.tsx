/*
 * Works out how high the top picture of a service page is and draws it. The height is computed
 * apart from the drawing because the page also compares its scroll offset with it, so the caller
 * passes the same number back in. Without a picture, a gradient with the category's icon fills the
 * space. Two dark gradients and then the category label are painted on top, in that order.
 */
import { getMediaUrl } from "core/api/media";
import { useScreenPlace } from "core/frame/ScreenPlace";
import { useTranslation } from "core/language/useTranslation";
import { PictureLabel } from "core/ui/PictureLabel";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { getCategoryIcon, nameCategory } from "../categoryLook";
import { useIsReduced } from "../ServicesScreen";
import type { BookableService } from "../serviceRecords";

/** Lower on small phones, so that the title stays on the first screen, and lower for an icon than for a picture. */
export function useCoverHeight({ coverImageUrl }: BookableService): number {
  const isReduced = useIsReduced();
  const { height } = useWindowDimensions();
  // In a window 800 high, a picture gets 360, or 320 if reduced, and an icon gets 240. At 1000,
  // the 450 for a picture is capped at 400.
  return Math.min(isReduced ? 320 : 400, height * (coverImageUrl ? 0.45 : 0.3));
}

interface Props {
  service: BookableService;
  height: number;
}

export function Cover({ service: { coverImageUrl, category }, height }: Props) {
  const { t } = useTranslation();
  const { role } = useTheme();
  // Added to the height of the upper gradient: a top of 40 makes it 130 high.
  const { top } = useScreenPlace();
  const isReduced = useIsReduced();
  const url = getMediaUrl(coverImageUrl);
  const Icon = getCategoryIcon(category);
  const [, second, third] = role.gradient;
  return (
    <View style={[styles.cover, { height }]}>
      {url ? (
        <Image source={url} style={StyleSheet.absoluteFill} transition={160} alt="" />
      ) : (
        <LinearGradient colors={[second, third]} style={[StyleSheet.absoluteFill, styles.sign]}>
          <Icon size={100} strokeWidth={1.1} color={role.accent} />
        </LinearGradient>
      )}
      <LinearGradient
        colors={["rgba(0,0,0,0.4)", "rgba(0,0,0,0)"]}
        style={[styles.dusk, { height: 90 + top }]}
      />
      <LinearGradient
        colors={["rgba(0,0,0,0)", isReduced ? "rgba(0,0,0,0.4)" : "rgba(0,0,0,0.65)"]}
        style={styles.night}
      />
      <PictureLabel icon={Icon} text={nameCategory(category, t).toUpperCase()} style={styles.category} />
    </View>
  );
}

/**
 * The picture and both gradients are positioned absolutely, so the label is the one child in the
 * layout and flex-end puts it at the bottom.
 */
const styles = StyleSheet.create({
  cover: { justifyContent: "flex-end" },
  sign: { alignItems: "center", justifyContent: "center" },
  dusk: { position: "absolute", top: 0, left: 0, right: 0 },
  night: { position: "absolute", bottom: 0, left: 0, right: 0, height: "45%" },
  category: { margin: 16 },
});
