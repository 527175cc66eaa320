/*
 * Draws a small pill with a one-line text and an optional icon, both in the ink colour on a ground
 * that the caller chooses.
 */
import { Text } from "core/ui/Text";
import type { LucideIcon } from "lucide-react-native";
import { StyleSheet, View } from "react-native";

interface Props {
  text: string;
  icon?: LucideIcon;
  ground: string;
  ink: string;
}

/** A word on a picture. */
export function CoverBadge({ text, icon: Icon, ground, ink }: Props) {
  return (
    <View style={[styles.badge, { backgroundColor: ground }]}>
      {Icon ? <Icon size={13} color={ink} fill={ink} /> : null}
      <Text kind="caption" lines={1} style={[styles.text, { color: ink }]}>
        {text}
      </Text>
    </View>
  );
}

/**
 * The radius is half the height, which makes the ends round. Badge and text may both shrink, so a
 * long text is shortened when space in a row runs out.
 */
const styles = StyleSheet.create({
  badge: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-start",
    flexShrink: 1,
    gap: 5,
    height: 28,
    paddingHorizontal: 12,
    borderRadius: 14,
  },
  text: { flexShrink: 1, fontWeight: "700" },
});
