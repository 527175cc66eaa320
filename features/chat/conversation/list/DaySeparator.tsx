/*
 * Draws the title of a day between two thin rules. The title is "today", "yesterday" or the day
 * and month, worked out anew with each render from the current time.
 */
import { writeDay } from "core/language/formats";
import { useFormat, useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import { useChatLook } from "../look/chatLook";

/**
 * In milliseconds: 24 × 3,600,000 = 86,400,000.
 */
const oneDay = 24 * 3_600_000;

/**
 * `day` must be written as `writeDay` writes it, since it is compared as a string.
 */
export function DaySeparator({ day }: { day: string }) {
  const { other, isOnPicture } = useChatLook();
  const rule = {
    backgroundColor: isOnPicture ? "rgba(255,255,255,0.28)" : other.borderColor,
  };
  return (
    <View style={styles.separator}>
      <View style={[styles.rule, rule]} />
      <Text kind="caption" style={[styles.title, { color: other.subText }]}>
        {useDayTitle(day)}
      </Text>
      <View style={[styles.rule, rule]} />
    </View>
  );
}

function useDayTitle(day: string): string {
  const { t } = useTranslation();
  const { dayAndMonth } = useFormat();
  const now = useNow();
  // Both comparisons use the same `now`, so they can't disagree when midnight passes between them.
  if (day === writeDay(new Date(now))) return t("chat.today");
  return day === writeDay(new Date(now - oneDay)) ? t("chat.yesterday") : dayAndMonth(day);
}

const styles = StyleSheet.create({
  separator: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingVertical: 14,
    paddingHorizontal: 8,
  },
  rule: { flex: 1, height: 1 },
  title: { fontSize: 12, lineHeight: 16, fontWeight: "600", letterSpacing: 1, textTransform: "uppercase" },
});
