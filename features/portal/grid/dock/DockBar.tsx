/*
 * Places a glass bar over the bottom of its parent and fills its row with the given icons, then
 * with dashed circles up to `slotCount`. The caller can pass a ref to get hold of the row itself.
 * That row is evenly spaced, which suits `findDockSlot`, where a row's width is divided into equal
 * slots.
 */
import type { ReactNode, Ref } from "react";
import { StyleSheet, View } from "react-native";
import { useGround } from "../../home/background/ground";
import { barHeight, barWidth, slotCount, WORKSPACE_DOCK_BOTTOM } from "../dockPlace";
import { Glass } from "../Glass";

interface Props {
  /** Row that contains the slots. */
  ref?: Ref<View>;
  /** One for each service in the dock; the remaining slots are shown empty. */
  children: ReactNode[];
}

/** The bar at the bottom of the portal. */
export function DockBar({ ref, children }: Props) {
  const { isDark } = useGround();
  // Two children leave 3 - 2 = 1 empty slot. The circles follow the children, so gaps between
  // services close up to the left. With too many children the length is negative, which
  // `Array.from` treats as 0.
  const empty = Array.from({ length: slotCount - children.length }, (_, index) => index);
  // `collapsable={false}` keeps the row as a native view of its own; otherwise it could be
  // flattened away, and the ref couldn't be measured.
  return (
    <View style={styles.place}>
      <Glass borderRadius={barHeight / 2} style={styles.bar}>
        <View ref={ref} style={styles.slots} collapsable={false}>
          {children}
          {empty.map((index) => (
            <View key={index} style={[styles.slot, styles.empty, isDark ? styles.onDark : styles.onLight]} />
          ))}
        </View>
      </Glass>
    </View>
  );
}

const slotSize = 60;

/**
 * `place` spans nearly the full width even if the bar stops at its maximum, so `box-none` lets
 * touches beside the bar through.
 */
const styles = StyleSheet.create({
  place: {
    position: "absolute",
    left: 20,
    right: 20,
    bottom: WORKSPACE_DOCK_BOTTOM,
    alignItems: "center",
    pointerEvents: "box-none",
  },
  bar: { width: "100%", maxWidth: barWidth, height: barHeight, paddingHorizontal: 20 },
  slots: { flex: 1, flexDirection: "row", alignItems: "center", justifyContent: "space-evenly" },
  slot: { width: slotSize, height: slotSize, borderRadius: slotSize / 2 },
  empty: { borderWidth: 1.5, borderStyle: "dashed" },
  onDark: { borderColor: "rgba(255,255,255,0.35)" },
  onLight: { borderColor: "rgba(42,36,26,0.25)" },
});
