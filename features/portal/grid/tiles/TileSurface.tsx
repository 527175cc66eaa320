/*
 * Draws the square behind a tile's symbol. The tile look turns the colour and the role highlight
 * into the container's style, and the side length determines the corner radius. Rings and light
 * are drawn before the children, so the glyph and badge stay on top.
 */
import type { ReactNode } from "react";
import { Platform, StyleSheet, View } from "react-native";
import { getPortalSurfaceRadius } from "./iconLook";
import { PortalSelvaraRings } from "./PortalSelvaraRings";
import { useTileLook } from "./useTileLook";

interface Props {
  side: number;
  /** Colour of the service or folder. */
  color: string;
  roleHighlight?: boolean;
  children: ReactNode;
}

/** Rounded square of a tile. */
export function TileSurface({ side, color, roleHighlight, children }: Props) {
  const { getChrome, portalIconStyle, reducedEffects } = useTileLook();
  const chrome = getChrome(color, roleHighlight);
  // Computed once, because the rings and the light must follow the same corners as the square.
  const borderRadius = getPortalSurfaceRadius(side);
  // The chrome's style comes last and can override the values before it. The light fills the area
  // inside the border, hence its radius is 1.5 smaller.
  return (
    <View style={[styles.surface, { width: side, height: side, borderRadius }, chrome.containerStyle]}>
      {chrome.shouldRenderSelvaraGlow ? <PortalSelvaraRings borderRadius={borderRadius} /> : null}
      {portalIconStyle === "solid" && !reducedEffects ? (
        <View style={[StyleSheet.absoluteFill, styles.light, { borderRadius: borderRadius - 1.5 }]} />
      ) : null}
      {children}
    </View>
  );
}

/**
 * Content is centred in the space that remains, so the padding of 3 on Android lowers it by 1.5
 * points.
 */
const styles = StyleSheet.create({
  surface: {
    alignItems: "center",
    justifyContent: "center",
    paddingTop: Platform.OS === "android" ? 3 : 0,
  },
  // Highlight from above.
  light: {
    pointerEvents: "none",
    boxShadow:
      "inset 0px 1px 1px rgba(255,255,255,0.4), inset 0px 10px 14px rgba(255,255,255,0.16), inset 0px -8px 14px rgba(0,0,0,0.1)",
  },
});
