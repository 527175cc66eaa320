import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { getBookDescription, getBookTitle, type ScriptureBook } from "../scripture";
import { BookCover } from "./BookCover";

interface Props {
  book: ScriptureBook;
  /** Stands behind the title. */
  mark?: ReactNode;
  /** Stands below the description. */
  children?: ReactNode;
}

/** What a book is called, and what it is about. */
export function BookFace({ book, mark, children }: Props) {
  const { t, language } = useTranslation();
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

const styles = StyleSheet.create({
  words: { flex: 1, gap: 4 },
  title: { flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flexShrink: 1 },
});
