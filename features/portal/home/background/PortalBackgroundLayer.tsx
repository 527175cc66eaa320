import type { BackgroundType } from "core/settings/backgrounds";
import { isGradientLight, splitGradient } from "core/theme/lightness";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import { type PropsWithChildren, useState } from "react";
import { StyleSheet, View } from "react-native";
import { type Ground, GroundContext } from "./ground";

export interface PortalBackground {
  type: BackgroundType;
  /** A colour, gradient colours separated by "|", or the URL of a picture. */
  background: string;
  /** Used while there is no valid background. */
  fallbackColor: string;
  /** Whether the picture is part of a slideshow. */
  isSlide?: boolean;
  /** Duration of the crossfade between slides, in milliseconds. */
  crossfadeDurationMs?: number;
  /** Drawn between the background and the content. */
  overlayColor?: string;
  onBackgroundLoadError?: (address: string) => void;
}

/** Background of the whole portal. Provides `GroundContext`, so that the content can adapt its colours. */
export function PortalBackgroundLayer({
  type,
  background,
  fallbackColor,
  isSlide = false,
  crossfadeDurationMs = 0,
  overlayColor,
  onBackgroundLoadError,
  children,
}: PropsWithChildren<PortalBackground>) {
  const wanted = type === "image" ? background : "";
  const { picture, isFirst, ...watch } = usePicture(wanted, isSlide, onBackgroundLoadError);
  const colors = type === "gradient" ? splitGradient(background) : [];
  const [firstColor, secondColor = firstColor, ...otherColors] = colors;
  const color = (type === "color" && background) || fallbackColor;

  const ground: Ground = picture
    ? { type: "image", isDark: true }
    : firstColor
      ? { type: "gradient", isDark: !isGradientLight(background, lightest) }
      : { type: "color", isDark: !isGradientLight(color, lightest) };
  return (
    <View style={[styles.fill, { backgroundColor: color }]}>
      {picture ? (
        <Image
          source={picture}
          contentFit="cover"
          transition={isSlide && !isFirst ? crossfadeDurationMs : 0}
          alt=""
          style={StyleSheet.absoluteFill}
          {...watch}
        />
      ) : null}
      {firstColor && secondColor ? (
        <LinearGradient
          colors={[firstColor, secondColor, ...otherColors]}
          start={[0, 0]}
          end={[1, 1]}
          style={StyleSheet.absoluteFill}
        />
      ) : null}
      <View style={[styles.fill, { backgroundColor: overlayColor }]}>
        <GroundContext value={ground}>{children}</GroundContext>
      </View>
    </View>
  );
}

/** Highest luminance on which white text is still readable, including the overlay. */
const lightest = 0.4;

/** Returns the picture to show: the previous one if a slide fails to load. */
function usePicture(wanted: string, isSlide: boolean, onFailure?: (address: string) => void) {
  const [lastShown, setLastShown] = useState("");
  const [broken, setBroken] = useState("");
  const picture = wanted !== broken ? wanted : isSlide ? lastShown : "";
  return {
    picture,
    isFirst: !lastShown,
    onLoad: () => setLastShown(picture),
    onError: () => {
      if (picture === wanted) setBroken(wanted);
      else setLastShown("");
      onFailure?.(picture);
    },
  };
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
