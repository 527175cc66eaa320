import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import { useGround } from "../../home/background/ground";

interface Props {
  color?: string;
  ink?: string;
  children: string | number;
}

/** A count over the corner of the surface in which it stands. */
export function TileBadge({ color = "#EF4444", ink = "#FFFFFF", children }: Props) {
  const { isDark } = useGround();
  // Sets it off from a surface of the same colour.
  const boxShadow = `0px 0px 0px 1.5px ${isDark ? "#1B1510" : "#FFFDF8"}`;
  return (
    <View style={[styles.badge, { backgroundColor: color, boxShadow }]}>
      <Text kind="caption" align="center" style={[styles.count, { color: ink }]}>
        {children}
      </Text>
    </View>
  );
}

/** How many things wait behind a tile. */
export const WaitingBadge = ({ count }: { count: number }) =>
  count > 0 ? <TileBadge>{count > 99 ? "99+" : count}</TileBadge> : null;

/** What screen readers call the tile then. */
export const nameTile = (name: string, waiting: number) => (waiting > 0 ? `${name}, ${waiting}` : name);

const styles = StyleSheet.create({
  badge: {
    position: "absolute",
    // Counted from inside the surface's edge.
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
