/*
 * Draws a round button with the picture of the chosen assistant type and opens the assistant when
 * pressed. The visual policy picks one of two looks: a plain disc with a hairline border, or a
 * glossy one with a shadow and a moving band of light. Picture and band are sized from the
 * diameter, so they scale with the button. The gloss is rendered before the picture and therefore
 * lies beneath it.
 */
import { useIsAppActive } from "core/frame/useIsAppActive";
import { useVisualPolicy } from "core/frame/useVisualPolicy";
import { useTranslation } from "core/language/useTranslation";
import { useSetting } from "core/settings/useSetting";
import { createMotions, MovingView } from "core/ui/motion";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { openAssistant } from "./openAssistant";
import { personaPictures } from "./personas";

interface Props {
  /** The diameter. */
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** Opens a new conversation with the assistant. */
export function AssistantChatButton({ size = 40, style }: Props) {
  const { t } = useTranslation();
  const { colors, shadows } = useTheme().brand;
  const assistantType = useSetting("assistantType");
  const isGlossy = useVisualPolicy().allowShimmer;
  const round = { width: size, height: size, borderRadius: size / 2 };

  return (
    <Touchable label={t("chat.openAssistant")} onPress={openAssistant} style={[styles.button, style]}>
      <View
        style={[
          round,
          { backgroundColor: colors.surface, borderColor: colors.glassBorder },
          isGlossy ? [styles.glossy, shadows.soft] : styles.plain,
        ]}
      >
        <View style={[styles.face, { borderRadius: size / 2 }]}>
          {isGlossy ? <Gloss size={size} /> : null}
          <Image
            source={personaPictures[assistantType]}
            style={{ width: size * 0.62, height: size * 0.62 }}
            resizeMode="contain"
            alt=""
          />
        </View>
      </View>
    </Touchable>
  );
}

const gloss = ["rgba(255, 255, 255, 0.9)", "rgba(255, 255, 255, 0.1)", "rgba(244, 197, 66, 0.35)"] as const;
/**
 * Transparent at both ends, so that the band fades out instead of showing hard edges.
 */
const light = ["rgba(255, 255, 255, 0)", "rgba(255, 255, 255, 0.8)", "rgba(255, 255, 255, 0)"] as const;

/** Glossy surface with a band of light that sweeps across it while the screen is in front. */
function Gloss({ size }: { size: number }) {
  // Otherwise the band is unmounted, so its endless animation doesn't run unseen. It starts anew
  // from the left when the screen returns.
  const isInFront = useIsAppActive();
  return (
    <>
      <LinearGradient
        colors={gloss}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={StyleSheet.absoluteFill}
      />
      {isInFront ? (
        <MovingView style={[styles.band, { width: size * 1.2, left: size * -1.9 }, motions.sweep]}>
          <LinearGradient
            colors={light}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 0 }}
            style={StyleSheet.absoluteFill}
          />
        </MovingView>
      ) : null}
    </>
  );
}

/**
 * With a size of 40, the band is 48 wide and starts at -76, so its right edge is at -28. Moved by
 * 144, its left edge ends at 68, beyond the button's edge at 40. Changes to the width or `left` in
 * `Gloss` must keep both ends out of sight, or the band would visibly appear and vanish.
 */
const motions = createMotions({
  // Three times its own width: from outside one edge to outside the other.
  sweep: {
    from: { transform: [{ translateX: "0%" }] },
    to: { transform: [{ translateX: "300%" }] },
    duration: 2500,
    easing: "linear",
    isEndless: "again",
  },
});

/**
 * `face` has to clip its content, or the square gradient and the passing band would show outside
 * the circle.
 */
const styles = StyleSheet.create({
  button: { alignItems: "center", justifyContent: "center" },
  glossy: { borderWidth: 1 },
  plain: { borderWidth: StyleSheet.hairlineWidth, opacity: 0.92 },
  face: { ...StyleSheet.absoluteFill, overflow: "hidden", alignItems: "center", justifyContent: "center" },
  band: { position: "absolute", top: 0, bottom: 0 },
});
