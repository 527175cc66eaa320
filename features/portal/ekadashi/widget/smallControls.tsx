/*
 * Draws two compact controls for a widget: a chip with a title, and an arrow with an icon. Their
 * foreground colours come from `useWidgetLook`, while the chip's `kind` chooses its background
 * from `fills`. Neither keeps state: a press goes to the caller's `onPress`, and the caller passes
 * a new `kind` to show another choice.
 */
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import type { LucideIcon } from "lucide-react-native";
import { StyleSheet, View } from "react-native";
import { useWidgetLook } from "../../widgets/frame/widgetLook";

interface ChipProps {
  title: string;
  /** Label for screen readers if the title isn't enough. */
  label?: string;
  /**
   * `chosenMode` also marks the chip as selected for `Touchable`, so the choice isn't conveyed by
   * colour alone.
   */
  kind: "mode" | "chosenMode" | "organization";
  onPress: () => void;
}

/** Small button with a touch target that extends above and below. */
export function SmallChip({ title, label, kind, onPress }: ChipProps) {
  const { ink, textShadow } = useWidgetLook();
  return (
    <Touchable label={label} selected={kind === "chosenMode"} onPress={onPress} style={styles.chip}>
      <View style={[styles.pill, { backgroundColor: fills[kind] }]}>
        <Text kind="label" lines={1} style={[styles.title, { color: ink }, textShadow]}>
          {title}
        </Text>
      </View>
    </Touchable>
  );
}

interface ArrowProps {
  icon: LucideIcon;
  label: string;
  onPress: () => void;
}

export function SmallArrow({ icon: Icon, label, onPress }: ArrowProps) {
  const { faintInk } = useWidgetLook();
  return (
    <Touchable label={label} onPress={onPress} style={styles.arrow}>
      <Icon size={16} color={faintInk} />
    </Touchable>
  );
}

/**
 * The record type requires a colour for each kind, so adding a kind without a fill fails type
 * checking.
 */
const fills: Record<ChipProps["kind"], string> = {
  mode: "rgba(255,255,255,0.08)",
  chosenMode: "rgba(212,175,55,0.18)",
  organization: "rgba(128,128,128,0.16)",
};

/**
 * The negative margins make the touch areas larger than the space they take up: the chip counts as
 * 28 - 2 * 5 = 18 high, like its pill, and the arrow as 34 - 2 * 8 = 18. Change heights and
 * margins together, or the row becomes higher.
 */
const styles = StyleSheet.create({
  chip: { minWidth: 0, minHeight: 28, marginVertical: -5, flexShrink: 1, justifyContent: "center" },
  pill: {
    height: 18,
    borderRadius: 9,
    paddingHorizontal: 4,
    justifyContent: "center",
  },
  title: { fontSize: 11, lineHeight: 14 },
  arrow: {
    minHeight: 34,
    marginVertical: -8,
    marginHorizontal: -8,
    alignItems: "center",
    justifyContent: "center",
  },
});
