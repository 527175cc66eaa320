/*
 * Shows a quantity between two buttons that report the next value to the parent, which owns it.
 * The limits work only by disabling the buttons; the value itself is never clamped. The number
 * sits in a live region, so screen readers announce it after a press.
 */
import { useTranslation } from "core/language/useTranslation";
import Minus from "lucide-react-native/icons/minus";
import Plus from "lucide-react-native/icons/plus";
import { StyleSheet, View } from "react-native";
import { IconButton } from "./IconButton";
import { Text } from "./Text";
import { useTheme } from "./useTheme";

interface Props {
  /** Name of the item, for the labels of the buttons. */
  name: string;
  /**
   * A value of 7 with a `max` of 5 is still shown as 7: plus is disabled, and minus reports 6.
   */
  value: number;
  /** Defaults to 1. */
  min?: number;
  /** Defaults to no limit. */
  max?: number;
  /**
   * Receives the new quantity, not the difference: from 3 it is called with 2 or 4.
   */
  onChange: (value: number) => void;
}

/** Quantity field with plus and minus buttons. */
export function QuantityStepper({ name, value, min = 1, max = Number.POSITIVE_INFINITY, onChange }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <View style={[styles.stepper, { borderColor: colors.border, backgroundColor: colors.surface }]}>
      <IconButton
        icon={Minus}
        label={`${t("market.checkout.less")}: ${name}`}
        onPress={() => onChange(value - 1)}
        disabled={value <= min}
        size={18}
      />
      <View aria-live="polite">
        <Text kind="strong" align="center" style={styles.value}>
          {value}
        </Text>
      </View>
      <IconButton
        icon={Plus}
        label={`${t("market.checkout.more")}: ${name}`}
        onPress={() => onChange(value + 1)}
        disabled={value >= max}
        size={18}
      />
    </View>
  );
}

/**
 * The minimum width of the value keeps the plus button in place when 9 becomes 10.
 */
const styles = StyleSheet.create({
  stepper: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-start",
    borderWidth: 1,
    borderRadius: 22,
  },
  value: { minWidth: 28 },
});
