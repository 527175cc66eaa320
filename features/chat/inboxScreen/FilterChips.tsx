import { useTranslation } from "core/language/useTranslation";
import { Badge } from "core/ui/Badge";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { ScrollView, StyleSheet } from "react-native";
import type { ConversationFilter } from "../inbox/conversationList";

const filters = ["all", "unread", "pinned", "requests", "archived"] as const;

interface Props {
  value: ConversationFilter;
  /** How many conversations wait there. */
  counts: Partial<Record<ConversationFilter, number>>;
  onChange: (filter: ConversationFilter) => void;
}

export function FilterChips({ value, counts, onChange }: Props) {
  const { t } = useTranslation();
  const { colors, role, onAccent } = useTheme();
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.bar}
      contentContainerStyle={styles.chips}
    >
      {filters.map((filter) => {
        const isChosen = filter === value;
        const count = counts[filter] ?? 0;
        const title = t(`chat.inbox.${filter}`);
        return (
          <Touchable
            key={filter}
            selected={isChosen}
            onPress={() => onChange(filter)}
            style={[
              styles.chip,
              isChosen
                ? { backgroundColor: role.accent, borderColor: role.accent }
                : { backgroundColor: colors.surface, borderColor: colors.border },
            ]}
          >
            <Text kind="label" tone="secondary" style={isChosen && { color: onAccent }}>
              {title}
            </Text>
            <Badge count={count} />
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0 },
  chips: { gap: 8, paddingHorizontal: 12, paddingTop: 8 },
  chip: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 6,
    paddingHorizontal: 16,
    borderRadius: 22,
    borderWidth: 1,
  },
});
