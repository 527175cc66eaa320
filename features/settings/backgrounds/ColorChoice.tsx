/*
 * Offers plain colours and gradients as round swatches for the background of one place. Both rows
 * are drawn by Swatches, which treats a plain colour as a gradient with two equal ends. A press
 * stores the preset's string with its type and turns the slideshow off.
 */
import { useTranslation } from "core/language/useTranslation";
import type { BackgroundType } from "core/settings/backgrounds";
import { splitGradient } from "core/theme/lightness";
import { OptionGroup } from "core/ui/OptionGroup";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import { StyleSheet, View } from "react-native";
import { type Place, useBackground } from "./useBackground";
import { chosenColor } from "./WallpaperTile";

/**
 * These strings are stored as they are and compared exactly, so after a change here a background
 * stored earlier no longer marks its swatch.
 */
const BACKGROUND_COLOR_PRESETS = ["#ffffff", "#f5f5f5", "#1a1a1a", "#2c3e50", "#8e44ad", "#e67e22"];
const BACKGROUND_GRADIENT_PRESETS = [
  "#FF9D6C|#FF4D4D",
  "#4facfe|#00f2fe",
  "#43e97b|#38f9d7",
  "#fa709a|#fee140",
  "#6a11cb|#2575fc",
];

/**
 * Both rows share one setting, so choosing a gradient replaces a plain colour and the other way
 * round.
 */
export function ColorChoice({ place }: { place: Place }) {
  const { t } = useTranslation();
  return (
    <>
      <Swatches
        place={place}
        type="color"
        title={t("settings.appScreen.background.colors")}
        values={BACKGROUND_COLOR_PRESETS}
      />
      <Swatches
        place={place}
        type="gradient"
        title={t("settings.appScreen.background.gradients")}
        values={BACKGROUND_GRADIENT_PRESETS}
      />
    </>
  );
}

interface SwatchesProps {
  place: Place;
  /**
   * Stored next to the value, to tell what kind of background the string describes.
   */
  type: BackgroundType;
  title: string;
  /** Colours joined by "|". */
  values: string[];
}

function Swatches({ place, type, title, values }: SwatchesProps) {
  const { colors } = useTheme();
  const { marked, setBackground, switchSlideshow } = useBackground(place);
  return (
    <OptionGroup label={title} style={styles.row}>
      {values.map((value, index) => {
        const isChosen = value === marked;
        // The gradient needs two colours. If splitting gives only one part, the last takes over
        // the first, so "#1a1a1a" fills the circle evenly.
        const [first = value, last = first] = splitGradient(value);
        return (
          <Touchable
            key={value}
            role="radio"
            label={`${title}, ${index + 1}`}
            selected={isChosen}
            onPress={() => {
              void setBackground(value, type);
              void switchSlideshow(false);
            }}
            style={styles.target}
          >
            <View style={[styles.swatch, { borderColor: colors.border }, isChosen && styles.chosen]}>
              <LinearGradient
                colors={[first, last]}
                start={{ x: 0, y: 0 }}
                end={{ x: 1, y: 1 }}
                style={StyleSheet.absoluteFill}
              />
            </View>
          </Touchable>
        );
      })}
    </OptionGroup>
  );
}

/**
 * A chosen swatch grows from 38 to 41.8 and still fits into its target of 46, so its neighbours
 * don't move. Its style comes last in the list to replace the theme's border.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", gap: 2 },
  target: { width: 46, height: 46, alignItems: "center", justifyContent: "center" },
  swatch: { width: 38, height: 38, borderRadius: 19, borderWidth: 1, overflow: "hidden" },
  chosen: { borderWidth: 3, borderColor: chosenColor, transform: [{ scale: 1.1 }] },
});
