/*
 * Renders what the book rows have in common: the cover, then a column with title, description and
 * whatever the caller adds. Title and description follow the app's language, and an empty
 * description is replaced by a general label.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { getBookDescription, getBookTitle, type ScriptureBook } from "../scripture";
import { BookCover } from "./BookCover";

interface Props {
  book: ScriptureBook;
  /** Shown next to the title. */
  mark?: ReactNode;
  /** Shown below the description. */
  children?: ReactNode;
}

/** Cover, title and description of a book. */
export function BookFace({ book, mark, children }: Props) {
  const { t, language } = useTranslation();
  // A fragment, so the parent has to place the cover and the words side by side; both callers do
  // so with a row style.
  return (
    <>
      <BookCover code={book.code} />
      <View style={styles.words}>
        <View style={styles.title}>
          <Text kind="heading" isHeading={false} lines={2} style={styles.name}>
            {getBookTitle(book, language)}
          </Text>
          {mark}
        </View>
        <Text kind="caption" tone="secondary" lines={3}>
          {getBookDescription(book, language) || t("library.scripture")}
        </Text>
        {children}
      </View>
    </>
  );
}

/**
 * `flexShrink` lets a long title give way to the mark beside it.
 */
const styles = StyleSheet.create({
  words: { flex: 1, gap: 4 },
  title: { flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flexShrink: 1 },
});
