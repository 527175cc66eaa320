/*
 * Draws a title and a pill as one switch, so that the whole line can be pressed. The pill tells
 * the state by colour and by word. The state belongs to the parent: a press reports the opposite
 * of `value`.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";

interface Props {
  /**
   * Also the switch's label for screen readers.
   */
  title: string;
  value: boolean;
  onChange: (value: boolean) => void;
  disabled?: boolean;
}

/** Card title with a switch that also shows its state as text. */
export function SwitchPill({ title, value, onChange, disabled }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <Touchable
      role="switch"
      label={title}
      selected={value}
      disabled={disabled}
      onPress={() => onChange(!value)}
      style={styles.line}
    >
      <Text kind="heading" isHeading={false} style={styles.title}>
        {title}
      </Text>
      <View style={[styles.pill, { backgroundColor: value ? colors.accentSoft : colors.surface }]}>
        <Text kind="label" tone={value ? "accent" : "secondary"}>
          {t(`portal.sadhuSangaSmartPush.common.${value ? "enabled" : "disabled"}`)}
        </Text>
      </View>
    </Touchable>
  );
}

/**
 * The title takes the free width, which keeps the pill at the right edge.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 10 },
  title: { flex: 1 },
  pill: { borderRadius: 16, paddingHorizontal: 14, paddingVertical: 6 },
});
