/*
 * Introduces a course with its cover, organization, title and description. If the course is based
 * on a scripture, a button leads from here to the reader.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { useOptionTitle } from "features/account";
import { getBookTitle } from "features/library";
import BookOpen from "lucide-react-native/icons/book-open";
import { StyleSheet, View } from "react-native";
import { CourseCover } from "../CourseCover";
import type { Course } from "../educationRecords";

/** Description of the course, with a link to its scripture. */
export function CourseHead({ course }: { course: Course }) {
  const { t, language } = useTranslation();
  const { colors } = useTheme();
  const titleOf = useOptionTitle();
  // `scripture_book` is optional, so the button depends on it.
  const { title, description, organization, scripture_book: book } = course;
  // The reader's title is the book's title in the current language, or the course's title if that
  // is empty.
  const openBook = () => {
    if (book?.code) open("Reader", { bookCode: book.code, title: getBookTitle(book, language) || title });
  };
  // The organization's badge is left out when empty, as its padding and background would otherwise
  // show as a blank pill.
  return (
    <Card style={styles.card}>
      <CourseCover course={course} />
      <View style={styles.content}>
        {organization ? (
          <View style={[styles.badge, { backgroundColor: colors.accentSoft }]}>
            <Text kind="caption" tone="accent" style={styles.organization}>
              {titleOf(organization)}
            </Text>
          </View>
        ) : null}
        <Text kind="title">{title}</Text>
        <Text tone="secondary">{description}</Text>
        {book ? (
          <Button
            kind="secondary"
            icon={BookOpen}
            title={t("education.readOriginal")}
            onPress={openBook}
            style={styles.book}
          />
        ) : null}
      </View>
    </Card>
  );
}

/**
 * As the card has no padding, the cover fills its width and `content` keeps the texts off the
 * edges. `alignSelf` makes the badge as wide as its text rather than as wide as the card.
 */
const styles = StyleSheet.create({
  card: { padding: 0, gap: 0, overflow: "hidden" },
  content: { padding: 18, gap: 8 },
  badge: { alignSelf: "flex-start", paddingHorizontal: 10, paddingVertical: 4, borderRadius: 12 },
  organization: { fontWeight: "700" },
  book: { marginTop: 6 },
});
