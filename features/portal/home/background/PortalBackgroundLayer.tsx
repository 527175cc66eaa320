import type { BackgroundType } from "core/settings/backgrounds";
import { isGradientLight, splitGradient } from "core/theme/lightness";
import { Image } from "expo-image";
import { LinearGradient } from "expo-linear-gradient";
import { type PropsWithChildren, useState } from "react";
import { StyleSheet, View } from "react-native";
import { type Ground, GroundContext } from "./ground";

export interface PortalBackground {
  type: BackgroundType;
  /** A colour, colours joined by "|", or the address of a picture. */
  background: string;
  /** Shown when there is nothing else to show. */
  fallbackColor: string;
  /** The picture is one of several that take turns. */
  isSlide?: boolean;
  /** How long a new slide fades in over the last one, in milliseconds. */
  crossfadeDurationMs?: number;
  /** Laid over the background, beneath everything else. */
  overlayColor?: string;
  onBackgroundLoadError?: (address: string) => void;
}

/** Covers the whole portal, and lets what stands on it know what it stands on. */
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

/** How much light a ground may give before light letters can't be read on it any more, beneath the overlay too. */
const lightest = 0.4;

/** The wanted picture. A slide that can't be loaded leaves the one before it where it is. */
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
