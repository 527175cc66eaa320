/*
 * Draws a pill that works as a switch. It keeps no state: a press reports the opposite of `value`,
 * and the pill changes its colours only when the parent passes the new value back. Filtering the
 * list is up to the parent as well.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";

interface Props {
  value: boolean;
  onChange: (value: boolean) => void;
}

/** Switch that hides seminars without a date. */
export function OnlyWithDate({ value, onChange }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const title = t("portal.sadhuSangaHub.seminars.onlyWithDate");
  return (
    <Touchable role="switch" selected={value} onPress={() => onChange(!value)} style={styles.area}>
      <View
        style={[
          styles.pill,
          { backgroundColor: value ? colors.accentSoft : colors.surfaceElevated },
          { borderColor: value ? colors.accent : colors.border },
        ]}
      >
        <Text kind="caption" lines={1} tone={value ? "accent" : "secondary"} style={styles.title}>
          {title}
        </Text>
      </View>
    </Touchable>
  );
}

/**
 * The radius is half the minimum height, 16 of 32, which makes the ends round. `alignSelf` keeps
 * the pressable area as narrow as the pill instead of stretching it.
 */
const styles = StyleSheet.create({
  area: { justifyContent: "center", alignSelf: "flex-start" },
  pill: { minHeight: 32, paddingHorizontal: 12, borderRadius: 16, borderWidth: 1, justifyContent: "center" },
  title: { fontWeight: "700" },
});
