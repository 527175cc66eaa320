/*
 * Floats the button that ends editing on a glass bar near the bottom of its parent.
 */
import { StyleSheet } from "react-native";
import { WORKSPACE_DOCK_BOTTOM, WORKSPACE_DOCK_GAP, WORKSPACE_DOCK_HEIGHT } from "../../grid/dockPlace";
import { DoneButton } from "../../grid/editing/DoneButton";
import { Glass } from "../../grid/Glass";

/** Replaces the dock while the widgets are edited. */
export function DoneBar({ onPress }: { onPress: () => void }) {
  return (
    <Glass borderRadius={28} blur={10} style={styles.bar}>
      <DoneButton onPress={onPress} />
    </Glass>
  );
}

/**
 * The three dock constants add up to one gap above the dock's upper edge, so the bar follows any
 * change to them.
 */
const styles = StyleSheet.create({
  bar: {
    position: "absolute",
    bottom: WORKSPACE_DOCK_BOTTOM + WORKSPACE_DOCK_HEIGHT + WORKSPACE_DOCK_GAP,
    left: 16,
    right: 16,
    padding: 5,
  },
});
