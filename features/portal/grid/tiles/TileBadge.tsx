import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import { useGround } from "../../home/background/ground";

interface Props {
  color?: string;
  ink?: string;
  children: string | number;
}

/** Counter at the corner of a tile. */
export function TileBadge({ color = "#EF4444", ink = "#FFFFFF", children }: Props) {
  const { isDark } = useGround();
  // Outline, to separate the badge from a surface of the same colour.
  const boxShadow = `0px 0px 0px 1.5px ${isDark ? "#1B1510" : "#FFFDF8"}`;
  return (
    <View style={[styles.badge, { backgroundColor: color, boxShadow }]}>
      <Text kind="caption" align="center" style={[styles.count, { color: ink }]}>
        {children}
      </Text>
    </View>
  );
}

/** Number of new items in a service or folder. */
export const WaitingBadge = ({ count }: { count: number }) =>
  count > 0 ? <TileBadge>{count > 99 ? "99+" : count}</TileBadge> : null;

/** Label for screen readers, with the number of new items. */
export const nameTile = (name: string, waiting: number) => (waiting > 0 ? `${name}, ${waiting}` : name);

const styles = StyleSheet.create({
  badge: {
    position: "absolute",
    // Relative to the inner edge of the border.
    top: -5,
    right: -5,
    minWidth: 18,
    height: 18,
    borderRadius: 9,
    paddingHorizontal: 4,
    justifyContent: "center",
    pointerEvents: "none",
  },
  count: { fontSize: 11, lineHeight: 14, fontWeight: "700" },
});
