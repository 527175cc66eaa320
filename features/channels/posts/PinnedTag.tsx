/*
 * Renders a small rounded tag with a pin and a title. The title is shown as given, so translating
 * it and deciding whether the tag appears are up to the caller.
 */
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Pin from "lucide-react-native/icons/pin";
import { StyleSheet, View } from "react-native";

export function PinnedTag({ title }: { title: string }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.tag, { backgroundColor: colors.accentSoft }]}>
      <Pin size={12} color={colors.accent} />
      <Text kind="caption">{title}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    height: 24,
    paddingHorizontal: 8,
    borderRadius: 12,
  },
});
