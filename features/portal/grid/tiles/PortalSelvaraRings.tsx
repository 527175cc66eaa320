/*
 * Draws two thin rings in a layer that covers its parent, takes the parent's corner radius and
 * lets presses through.
 */
import { goldLook } from "core/theme/goldLook";
import { StyleSheet, View } from "react-native";

/** Two faint gold rings that fill the surface behind its content. */
export function PortalSelvaraRings({ borderRadius }: { borderRadius: number }) {
  return (
    <View style={[StyleSheet.absoluteFill, styles.layer, { borderRadius }]}>
      <View style={[styles.ring, styles.inner, { borderRadius: 2 * borderRadius }]} />
      <View style={[styles.ring, styles.outer, { borderRadius: 2.2 * borderRadius }]} />
    </View>
  );
}

/**
 * The outer ring reaches 10 points beyond the layer on each side, and overflow "hidden" cuts that
 * part off at the rounded edge.
 */
const styles = StyleSheet.create({
  layer: { overflow: "hidden", pointerEvents: "none" },
  ring: { position: "absolute", borderWidth: 1, borderColor: goldLook.ink },
  inner: { inset: 5, opacity: 0.3 },
  outer: { inset: -10, opacity: 0.2 },
});
