import { shades } from "core/theme/shades";
import type { LucideIcon } from "lucide-react-native";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { BackButton } from "./BackButton";
import { IconButton } from "./IconButton";
import { Text } from "./Text";
import { useTheme } from "./useTheme";

interface Props {
  /** Shown once the cover has scrolled away. */
  title?: string;
  /** Whether the cover has scrolled away. */
  isOverText: boolean;
  onBack: () => void;
  /** Actions for the whole page, e.g. sharing. */
  actions?: { icon: LucideIcon; label: string; selected?: boolean; onPress: () => void }[];
  /** Placed before the actions. */
  children?: ReactNode;
}

/**
 * Back button and actions above the cover of a screen. It comes first in the tree, so that keyboards and screen readers
 * reach it first.
 */
export function CoverBar({ title, isOverText, onBack, actions = [], children }: Props) {
  const { colors } = useTheme();
  const color = isOverText ? undefined : "#FFFFFF";
  // The theme's red has too little contrast on the dark discs.
  const chosen = isOverText ? colors.danger : "#FB7185";
  return (
    <View
      style={[
        styles.bar,
        isOverText && [styles.solid, { backgroundColor: colors.background, borderColor: colors.border }],
      ]}
    >
      <BackButton isOnPicture={!isOverText} onPress={onBack} />
      {isOverText && title ? (
        <Text kind="title" lines={1} style={styles.title}>
          {title}
        </Text>
      ) : (
        <View style={styles.gap} />
      )}
      {children}
      {actions.map((action) => (
        <View key={action.label} style={!isOverText && styles.round}>
          <IconButton {...action} color={action.selected ? chosen : color} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: "absolute",
    zIndex: 1,
    top: 0,
    left: 0,
    right: 0,
    minHeight: 56,
    paddingHorizontal: 6,
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    pointerEvents: "box-none",
  },
  solid: { borderBottomWidth: StyleSheet.hairlineWidth },
  round: { borderRadius: 22, backgroundColor: shades.sign },
  title: { flex: 1, fontSize: 20, lineHeight: 26 },
  gap: { flex: 1, pointerEvents: "none" },
});
