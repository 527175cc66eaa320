import { shades } from "core/theme/shades";
import type { LucideIcon } from "lucide-react-native";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { RatingStar } from "./RatingStar";
import { Text } from "./Text";

interface Props {
  text: string;
  icon?: LucideIcon;
  /** Shows a star before the text. */
  isRating?: boolean;
  /** Maximum number of lines, for longer texts in a narrow place. */
  lines?: number;
  /** Override the default of white on a dark background. */
  ground?: string;
  ink?: string;
  /** Position on the picture. */
  style?: StyleProp<ViewStyle>;
}

/** Label that is readable on any picture. */
export function PictureLabel(props: Props) {
  const { text, icon: Icon, isRating, lines = 1, ground = shades.words, ink = "#FFFFFF", style } = props;
  return (
    <View style={[styles.label, { backgroundColor: ground }, style]}>
      {isRating ? <RatingStar size={12} /> : null}
      {Icon ? <Icon size={12} color={ink} /> : null}
      <Text kind="caption" lines={lines} style={[styles.text, { color: ink }]}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  label: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-start",
    flexShrink: 1,
    gap: 4,
    minHeight: 24,
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 12,
  },
  text: { flexShrink: 1, fontWeight: "700", fontSize: 12, lineHeight: 16, fontVariant: ["tabular-nums"] },
});
