/*
 * Draws one module of a course as a row with its number, title and description. Pressing it opens
 * the exam trainer with the module's id and its title.
 */
import { open } from "core/navigation/open";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import { StyleSheet, View } from "react-native";
import type { CourseModule } from "../educationRecords";

/**
 * The number comes from the position in the course's list, not from the record: the first module,
 * at index 0, gets 1.
 */
interface Props {
  module: CourseModule;
  /** Starts at 1. */
  place: number;
}

/** Opens the module's exam. */
export function ModuleCard({ module, place }: Props) {
  const { colors, onAccent } = useTheme();
  const { ID, title, description } = module;
  return (
    <Card onPress={() => open("ExamTrainer", { moduleId: ID, title })} style={styles.card}>
      <View style={[styles.place, { backgroundColor: colors.accent }]}>
        <Text kind="strong" style={{ color: onAccent }}>
          {place}
        </Text>
      </View>
      <View style={styles.texts}>
        <Text kind="strong" lines={2}>
          {title}
        </Text>
        <Text kind="caption" tone="secondary" lines={1}>
          {description}
        </Text>
      </View>
      <ChevronRight size={20} color={colors.textSecondary} />
    </Card>
  );
}

/**
 * The radius of 19 is half of 38, which makes the number's background a circle.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: 14, padding: 14 },
  place: { width: 38, height: 38, borderRadius: 19, alignItems: "center", justifyContent: "center" },
  texts: { flex: 1, gap: 2 },
});
