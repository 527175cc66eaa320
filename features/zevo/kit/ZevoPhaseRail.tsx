/*
 * Draws the phases as a vertical list of boxes, each with a dot, a label and an optional helper
 * text. It keeps no state: the caller works out the active and done flags, and these select one of
 * three sets of colours.
 */
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import { ZEVO_COLORS } from "./colors";

export interface ZevoPhaseStep {
  /**
   * Used as the React key, so it has to be unique within the list.
   */
  id: string;
  label: string;
  helper?: string;
  active: boolean;
  done: boolean;
}

/**
 * Text colours shared by the active and done looks; the idle look uses dark ink on its pale fill
 * instead.
 */
const light = { label: ZEVO_COLORS.parchment, helper: "rgba(255,244,224,0.74)" };
const looks = {
  idle: {
    fill: "rgba(255,250,238,0.72)",
    border: "rgba(199,148,47,0.18)",
    dot: "rgba(42,24,16,0.22)",
    label: ZEVO_COLORS.ink,
    helper: "rgba(42,24,16,0.7)",
  },
  active: { fill: "rgba(42,24,16,0.72)", border: "rgba(255,221,166,0.3)", dot: "#F7D27D", ...light },
  done: { fill: "rgba(224,108,79,0.18)", border: "rgba(255,221,166,0.2)", dot: ZEVO_COLORS.lotus, ...light },
};

/** Phases of a match, with the current one highlighted. */
export function ZevoPhaseRail({ steps }: { steps: ZevoPhaseStep[] }) {
  return (
    <View style={styles.rail}>
      {steps.map(({ id, label, helper, active, done }) => {
        // Active is tested first, so a step that is both active and done looks active. A step with
        // neither flag is idle.
        const look = looks[active ? "active" : done ? "done" : "idle"];
        // Only the active step carries aria-current "step"; for the others the expression yields
        // false. This tells assistive technology what the highlight shows visually.
        return (
          <View
            key={id}
            aria-current={active && "step"}
            style={[styles.step, { backgroundColor: look.fill, borderColor: look.border }]}
          >
            <View style={[styles.dot, { backgroundColor: look.dot }]} />
            <View style={styles.texts}>
              <Text kind="caption" style={[styles.label, { color: look.label }]}>
                {label}
              </Text>
              {helper ? (
                <Text kind="caption" style={[styles.helper, { color: look.helper }]}>
                  {helper}
                </Text>
              ) : null}
            </View>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  rail: { gap: 8 },
  step: { flexDirection: "row", gap: 12, borderRadius: 16, borderWidth: 1, padding: 12 },
  dot: { width: 10, height: 10, borderRadius: 5, marginTop: 4 },
  texts: { flex: 1, gap: 2 },
  label: { fontWeight: "800" },
  helper: { fontSize: 12, lineHeight: 17 },
});
