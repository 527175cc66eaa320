import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { Touchable } from "./Touchable";
import { useTheme } from "./useTheme";

interface Props {
  onPress?: () => void;
  /** What screen readers say of a card that can be pressed. */
  label?: string;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

export function Card({ onPress, label, disabled, style, children }: Props) {
  const { colors, brand } = useTheme();
  const look = [
    styles.card,
    brand.shadows.soft,
    { backgroundColor: colors.surfaceElevated, borderColor: colors.border },
    style,
  ];
  if (!onPress) return <View style={look}>{children}</View>;
  return (
    <Touchable label={label} onPress={onPress} disabled={disabled} style={look}>
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 18, borderWidth: StyleSheet.hairlineWidth, padding: 16, gap: 8 },
});
