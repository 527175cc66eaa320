import { Blur } from "core/ui/Blur";
import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import type { ButtonLook } from "./useHeaderLook";

/** The round face of a button in the header, smaller than the place that a finger finds. */
export function HeaderCircle({ look, children }: { look: ButtonLook; children?: ReactNode }) {
  const { face, rim, hasShadow, blur } = look;
  return (
    <View style={[styles.circle, { backgroundColor: face, borderColor: rim }, hasShadow && styles.shadow]}>
      {blur > 0 ? <Blur amount={blur} mode="light" /> : null}
      {/* A browser would draw a bare icon beneath the blur. */}
      <View style={styles.content}>{children}</View>
    </View>
  );
}

/** Eight of them share the narrowest phone. */
export const headerPlace: ViewStyle = {
  width: "25%",
  minWidth: 0,
  maxWidth: 44,
  alignItems: "center",
  justifyContent: "center",
};

const styles = StyleSheet.create({
  content: { ...StyleSheet.absoluteFill, alignItems: "center", justifyContent: "center" },
  circle: {
    width: 32,
    height: 32,
    borderRadius: 16,
    borderWidth: 1.5,
    overflow: "hidden",
  },
  shadow: { boxShadow: "0 2px 6px rgba(0, 0, 0, 0.12)" },
});
