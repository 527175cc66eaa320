import { Touchable } from "core/ui/Touchable";
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { ZEVO_COLORS, type ZevoTone } from "./colors";
import { LightInk } from "./ZevoText";

interface Props {
  tone?: ZevoTone;
  onPress?: () => void;
  /** Whether it is the chosen one, where one of several is. */
  selected?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const looks: Record<ZevoTone, ViewStyle> = {
  surface: { backgroundColor: ZEVO_COLORS.surface, borderColor: ZEVO_COLORS.border },
  gold: { backgroundColor: "rgba(199,148,47,0.16)", borderColor: "rgba(255,221,166,0.3)" },
  night: { backgroundColor: ZEVO_COLORS.veil, borderColor: "rgba(255,244,224,0.12)" },
};

export function ZevoCard({ tone = "surface", onPress, selected, style, children }: Props) {
  const look = [styles.card, looks[tone], style];
  return (
    <LightInk value={tone !== "surface"}>
      {onPress ? (
        <Touchable onPress={onPress} selected={selected} style={look}>
          {children}
        </Touchable>
      ) : (
        <View style={look}>{children}</View>
      )}
    </LightInk>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 22, borderWidth: 1, padding: 16, gap: 12 },
});
