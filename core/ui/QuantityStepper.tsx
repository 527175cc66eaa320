import { useTranslation } from "core/language/useTranslation";
import Minus from "lucide-react-native/icons/minus";
import Plus from "lucide-react-native/icons/plus";
import { StyleSheet, View } from "react-native";
import { IconButton } from "./IconButton";
import { Text } from "./Text";
import { useTheme } from "./useTheme";

interface Props {
  /** What it counts: "One more" tells that only to who sees it. */
  name: string;
  value: number;
  /** 1, unless less than that means none at all. */
  min?: number;
  /** No limit, unless given. */
  max?: number;
  onChange: (value: number) => void;
}

/** How many of a thing. */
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
