import { Blur } from "core/ui/Blur";
import type { ReactNode } from "react";
import { StyleSheet, View, type ViewStyle } from "react-native";
import type { ButtonLook } from "./useHeaderLook";

/** Visible circle of a header button, smaller than its touch target. */
export function HeaderCircle({ look, children }: { look: ButtonLook; children?: ReactNode }) {
  const { face, rim, hasShadow, blur } = look;
  return (
    <View style={[styles.circle, { backgroundColor: face, borderColor: rim }, hasShadow && styles.shadow]}>
      {blur > 0 ? <Blur amount={blur} mode="light" /> : null}
      {/* Wrapped in a view: browsers would draw the icon itself behind the blur. */}
      <View style={styles.content}>{children}</View>
    </View>
  );
}

/** Eight buttons have to fit the narrowest phone. */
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
