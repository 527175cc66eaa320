import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import BookOpen from "lucide-react-native/icons/book-open";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { getBookDescription, getBookTitle, type ScriptureBook } from "../scripture";

interface Props {
  book: Partial<ScriptureBook>;
  /** Stands behind the title. */
  mark?: ReactNode;
  /** Stands below the description. */
  children?: ReactNode;
}

/** What a book is called, and what it is about. */
export function BookFace({ book, mark, children }: Props) {
  const { t, language } = useTranslation();
  const { colors } = useTheme();
  return (
    <>
      <View style={[styles.icon, { backgroundColor: colors.accentSoft }]}>
        <BookOpen size={24} color={colors.accent} strokeWidth={1.8} />
      </View>
      <View style={styles.words}>
        <View style={styles.title}>
          <Text kind="heading" lines={1} style={styles.name}>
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
  icon: { width: 52, height: 52, borderRadius: 16, alignItems: "center", justifyContent: "center" },
  words: { flex: 1, gap: 4 },
  title: { flexDirection: "row", alignItems: "center", gap: 8 },
  name: { flexShrink: 1 },
});
