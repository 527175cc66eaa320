/*
 * Draws a coloured tile with an icon and a title, all tinted from one colour.
 */
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import type { LucideIcon } from "lucide-react-native";
import { StyleSheet, View } from "react-native";

interface Props {
  title: string;
  icon: LucideIcon;
  /**
   * Must have the form #RRGGBB, because two hex digits of opacity are appended: 1F gives about 12%
   * for the background and 40 about 25% for the border. A short form, a name or an rgb() value
   * would become invalid.
   */
  color: string;
  onPress: () => void;
}

/** Tile that opens a section of the media. */
export function MultimediaMenuItem({ title, icon: Icon, color, onPress }: Props) {
  return (
    <Touchable
      onPress={onPress}
      style={[styles.tile, { backgroundColor: `${color}1F`, borderColor: `${color}40` }]}
    >
      <View style={[styles.icon, { backgroundColor: color }]}>
        <Icon size={22} color="#FFFFFF" />
      </View>
      <Text kind="label" lines={2} shrinks style={styles.title}>
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: {
    height: 76,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingHorizontal: 8,
    borderRadius: 18,
    borderWidth: 1,
  },
  icon: { width: 38, height: 38, borderRadius: 13, alignItems: "center", justifyContent: "center" },
  title: { flex: 1, fontWeight: "700" },
});
