import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { CardName, Touchable } from "./Touchable";
import { useTheme } from "./useTheme";

interface Props {
  /** Added to the labels of its buttons for screen readers, if every card has the same ones. */
  name?: string;
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Screen readers read its whole content in order. For icons that carry information, use `LabelledIcon`. */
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
