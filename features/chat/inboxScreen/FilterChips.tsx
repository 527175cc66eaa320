import { useTranslation } from "core/language/useTranslation";
import { Badge } from "core/ui/Badge";
import { SideBySide } from "core/ui/SideBySide";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet } from "react-native";
import type { ConversationFilter } from "../inbox/conversationList";

const filters = ["all", "unread", "pinned", "requests", "archived"] as const;

interface Props {
  value: ConversationFilter;
  /** Number of conversations per filter. */
  counts: Partial<Record<ConversationFilter, number>>;
  onChange: (filter: ConversationFilter) => void;
}

export function FilterChips({ value, counts, onChange }: Props) {
  const { t } = useTranslation();
  const { colors, role, onAccent } = useTheme();
  return (
    <SideBySide gap={8} inset={12}>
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
    </SideBySide>
  );
}

const styles = StyleSheet.create({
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
