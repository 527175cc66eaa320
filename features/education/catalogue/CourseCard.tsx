/*
 * Shows a course in the catalogue as one pressable card that opens its details. The cover carries
 * a label, and below it come the organization, the title and a shortened description.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Card } from "core/ui/Card";
import { PictureLabel } from "core/ui/PictureLabel";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { useOptionTitle } from "features/account";
import ArrowRight from "lucide-react-native/icons/arrow-right";
import BookOpen from "lucide-react-native/icons/book-open";
import GraduationCap from "lucide-react-native/icons/graduation-cap";
import { StyleSheet, View } from "react-native";
import { CourseCover } from "../CourseCover";
import type { Course } from "../educationRecords";

/**
 * Works with courses from lists, which lack modules and the scripture book, since it reads none of
 * these. The details screen gets just the id and loads the full course itself.
 */
export function CourseCard({ course }: { course: Course }) {
  const { t } = useTranslation();
  const { inks } = useTheme();
  // `organization` is a stored value, so it goes through `titleOf` before it is shown.
  const titleOf = useOptionTitle();
  const { ID, title, description, organization } = course;
  return (
    <Card onPress={() => open("CourseDetails", { courseId: ID })} style={styles.card}>
      <CourseCover course={course}>
        <PictureLabel icon={GraduationCap} text={t("education.course")} style={styles.chip} />
      </CourseCover>
      <View style={styles.content}>
        <View style={styles.line}>
          <BookOpen size={14} color={inks.accent} />
          <Text kind="caption" tone="accent" lines={1} style={styles.organization}>
            {titleOf(organization)}
          </Text>
        </View>
        <Text kind="heading" isHeading={false} lines={2}>
          {title}
        </Text>
        <View style={styles.line}>
          <Text kind="label" tone="secondary" lines={2} style={styles.fill}>
            {description}
          </Text>
          <ArrowRight size={20} color={inks.accent} />
        </View>
      </View>
    </Card>
  );
}

/**
 * The card has no padding, so that the cover can reach its edges; `content` brings its own. `chip`
 * is positioned within the cover because it is passed as the cover's child. The `flex: 1` of
 * `organization` and `fill` makes long texts wrap or shorten instead of pushing out the icons
 * beside them.
 */
const styles = StyleSheet.create({
  card: { padding: 0, gap: 0, overflow: "hidden" },
  chip: { position: "absolute", top: 12, right: 12 },
  content: { padding: 16, gap: 4 },
  line: { flexDirection: "row", alignItems: "center", gap: 6 },
  organization: { flex: 1, fontWeight: "700", letterSpacing: 0.6, textTransform: "uppercase" },
  fill: { flex: 1 },
});
