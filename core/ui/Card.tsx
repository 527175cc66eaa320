import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { CardName, Touchable } from "./Touchable";
import { useTheme } from "./useTheme";

interface Props {
  /** Said with its buttons, where every card has the same. */
  name?: string;
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Screen readers say all that stands in it, in its order. An icon that tells more than words do is a `SpokenSign`. */
export function Card({ name = "", onPress, disabled, style, children }: Props) {
  const { colors, brand } = useTheme();
  const look = [
    styles.card,
    brand.shadows.soft,
    { backgroundColor: colors.surfaceElevated, borderColor: colors.border },
    style,
  ];
  if (!onPress)
    return (
      <CardName value={name}>
        <View style={look}>{children}</View>
      </CardName>
    );
  return (
    <Touchable onPress={onPress} disabled={disabled} style={look}>
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 18, borderWidth: StyleSheet.hairlineWidth, padding: 16, gap: 8 },
});
