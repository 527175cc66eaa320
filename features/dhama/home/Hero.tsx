/*
 * Draws the banner at the top of the guide, with the button that opens the map. The texts are
 * those of the selected collection or, without one, the general title and subtitle. A picture
 * fades into the banner's background colour; without a picture a gradient fills the whole banner.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { Text } from "core/ui/Text";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import Funnel from "lucide-react-native/icons/funnel";
import MapPin from "lucide-react-native/icons/map-pin";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import type { DhamaCollection } from "../dhamaRecords";

interface Props {
  collection?: DhamaCollection;
  /**
   * Without a picture a gradient of three colours is drawn instead.
   */
  picture?: string;
  onMap: () => void;
}

/** Header image and title of the guide, or of the selected collection. */
export function Hero({ collection, picture, onMap }: Props) {
  const { t } = useTranslation();
  // From a width of 760 the picture stands at the right and fades to the left. Below that it lies
  // at the top and fades downwards. The gradient's direction has to change together with the
  // picture's position.
  const isWide = useWindowDimensions().width >= 760;
  return (
    <View style={[styles.hero, isWide && styles.wideHero]}>
      {picture ? (
        <View style={isWide ? styles.side : styles.top}>
          <Image source={picture} style={StyleSheet.absoluteFill} transition={300} alt="" />
          <LinearGradient
            colors={["rgba(58, 20, 44, 0)", "#3A142C"]}
            locations={[0.55, 0.97]}
            start={isWide ? { x: 1, y: 0 } : { x: 0, y: 0 }}
            end={isWide ? { x: 0, y: 0 } : { x: 0, y: 1 }}
            style={StyleSheet.absoluteFill}
          />
        </View>
      ) : (
        <LinearGradient colors={["#E8805A", "#A83F66", "#3A142C"]} style={StyleSheet.absoluteFill} />
      )}
      {collection ? (
        <Text kind="label" style={styles.label}>
          {t("dhama.collectionLabel")}
        </Text>
      ) : null}
      <Text kind="display" style={styles.ink}>
        {collection?.title ?? t("dhama.homeTitle")}
      </Text>
      <Text style={styles.ink}>{collection?.description || t("dhama.homeSubtitle")}</Text>
      <View style={styles.row}>
        <Button icon={MapPin} title={t("dhama.openMap")} onPress={onMap} />
        {collection ? (
          <View style={styles.mark}>
            <Funnel size={14} color="#FFFFFF" />
            <Text kind="caption" style={styles.markText}>
              {t("dhama.filterByCollection")}
            </Text>
          </View>
        ) : null}
      </View>
    </View>
  );
}

/**
 * The gradient over the picture ends in `backgroundColor`, so changing one of these colours alone
 * would make the picture's edge visible. The paddings belong to the picture's size: on narrow
 * screens the text starts at 204, inside the faded end of the 222 high picture. On wide screens
 * the right padding of 400 lets the text run 140 into the 540 wide picture. `wideHero` has to come
 * after `hero` in the style array to replace its top padding.
 */
const styles = StyleSheet.create({
  hero: {
    gap: 8,
    padding: 20,
    paddingTop: 204,
    borderRadius: 28,
    overflow: "hidden",
    backgroundColor: "#3A142C",
  },
  wideHero: { paddingTop: 130, paddingRight: 400 },
  side: { position: "absolute", right: 0, top: 0, bottom: 0, width: 540 },
  top: { position: "absolute", left: 0, right: 0, top: 0, height: 222 },
  label: { color: "#FFD79A", textTransform: "uppercase", letterSpacing: 1.2 },
  ink: { color: "#FFFFFF" },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 10, marginTop: 8 },
  mark: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 12,
    minHeight: 34,
    borderRadius: 17,
    backgroundColor: "rgba(255, 255, 255, 0.2)",
    flexShrink: 1,
  },
  markText: { color: "#FFFFFF", flexShrink: 1 },
});
