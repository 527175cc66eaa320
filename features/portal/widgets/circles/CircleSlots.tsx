/*
 * Provides the round, captioned buttons of the circle widgets: one for recording and one for an
 * existing circle. Both pass a ring style and their content to the same slot, which handles size,
 * clipping, caption and touch, so they line up in a row. The name of the current widget look
 * selects the colours from the tables below.
 */
import { getMediaUrl } from "core/api/media";
import { useTranslation } from "core/language/useTranslation";
import { goldLook } from "core/theme/goldLook";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { Image } from "expo-image";
import { useOptionTitle } from "features/account";
import type { VideoCircle } from "features/multimedia";
import Camera from "lucide-react-native/icons/camera";
import Film from "lucide-react-native/icons/film";
import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import { useWidgetLook, type WidgetLook } from "../frame/widgetLook";

export function RecordButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const { name } = useWidgetLook();
  return (
    <Slot name={t("portal.widgets.circles.record")} ring={recordRings[name]} onPress={onPress}>
      <Camera size={18} color={iconColors[name]} />
    </Slot>
  );
}

/**
 * The caption is the title of the circle's `matha`, or a general word if it has none. The picture
 * has an empty `alt` because the caption already names the button.
 */
export function CirclePicture({ circle, onPress }: { circle: VideoCircle; onPress: () => void }) {
  const { t } = useTranslation();
  const titleOf = useOptionTitle();
  const { name } = useWidgetLook();
  // Without a usable address, a film icon takes the picture's place.
  const picture = getMediaUrl(circle.thumbnailUrl);
  // An active boost overrides the ring colour of the look.
  const borderColor = circle.premiumBoostActive ? "#FFD700" : ringColors[name];
  return (
    <Slot
      name={circle.matha ? titleOf(circle.matha) : t("portal.widgets.circles.circle")}
      ring={{ borderWidth: 1.5, borderColor, backgroundColor: "#EA580C14" }}
      onPress={onPress}
    >
      {picture ? (
        <Image source={picture} alt="" style={StyleSheet.absoluteFill} />
      ) : (
        <Film size={14} color={iconColors[name]} />
      )}
    </Slot>
  );
}

interface SlotProps {
  name: string;
  /**
   * Applied after the base ring, so it can add border and background while size and clipping stay
   * shared.
   */
  ring: ViewStyle;
  onPress: () => void;
  children: ReactNode;
}

/**
 * The touch area includes the caption, which makes it larger than the 38-point ring.
 */
function Slot({ name, ring, onPress, children }: SlotProps) {
  const { faintInk, textShadow } = useWidgetLook();
  return (
    <Touchable onPress={onPress} style={styles.slot}>
      <View style={[styles.ring, ring]}>{children}</View>
      <Text kind="caption" align="center" lines={1} style={[styles.name, { color: faintInk }, textShadow]}>
        {name}
      </Text>
    </Touchable>
  );
}

/**
 * Requires a colour for each look, so a new look fails the type check until these tables cover it.
 */
type Colors = Record<WidgetLook["name"], string>;

const iconColors: Colors = { gold: goldLook.ink, overImage: "#FFFFFF", dark: "#EA580C", light: "#EA580C" };
const ringColors: Colors = {
  gold: goldLook.rim,
  overImage: "rgba(255,255,255,0.3)",
  dark: "rgba(255,255,255,0.2)",
  light: "rgba(0,0,0,0.1)",
};

/**
 * The last two hex digits are the opacity: 20 is about 13% and 40 about 25%, so the widget's
 * ground shows through.
 */
const dashed: ViewStyle = {
  backgroundColor: "#EA580C20",
  borderColor: "#EA580C40",
  borderStyle: "dashed",
  borderWidth: 1.5,
};
/**
 * For `overImage` the border colour has to follow the spread, or the dashed default would replace
 * it.
 */
const recordRings: Record<WidgetLook["name"], ViewStyle> = {
  gold: { backgroundColor: goldLook.ground, borderColor: goldLook.rim, borderWidth: 1.5 },
  overImage: { ...dashed, borderColor: "rgba(255,255,255,0.4)" },
  dark: dashed,
  light: dashed,
};

/**
 * Three slots take 99.9% of the width and so fit in one row. The radius is half of 38, which makes
 * the ring a circle, and `overflow: "hidden"` cuts the picture to it.
 */
const styles = StyleSheet.create({
  slot: { width: "33.3%", alignItems: "center", gap: 2 },
  ring: {
    width: 38,
    height: 38,
    borderRadius: 19,
    overflow: "hidden",
    alignItems: "center",
    justifyContent: "center",
  },
  name: { fontSize: 11, lineHeight: 13, maxWidth: "100%" },
});
