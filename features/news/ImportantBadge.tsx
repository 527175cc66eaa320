/*
 * Marks news as important with an icon and a translated label on the accent colour. Icon and text
 * share onAccent, the theme's counterpart to that background, so the two colours should be changed
 * together.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Zap from "lucide-react-native/icons/zap";
import { StyleSheet, View } from "react-native";

export function ImportantBadge() {
  const { t } = useTranslation();
  const { colors, onAccent } = useTheme();
  return (
    <View style={[styles.badge, { backgroundColor: colors.accent }]}>
      <Zap size={14} color={onAccent} fill={onAccent} />
      <Text kind="label" style={{ color: onAccent }}>
        {t("news.important")}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    flexDirection: "row",
    alignItems: "center",
    gap: 4,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 14,
  },
});
