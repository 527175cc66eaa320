import { useTranslation } from "core/language/useTranslation";
import { Chip } from "core/ui/Chip";
import { DateField } from "core/ui/DateField";
import { Field } from "core/ui/Field";
import { ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { getBookTitle, useBooks } from "features/library";
import Bell from "lucide-react-native/icons/bell";
import { StyleSheet, View } from "react-native";
import type { RoomDraft } from "./roomDraft";

interface Props {
  draft: RoomDraft;
  onChange: (changes: Partial<RoomDraft>) => void;
}

/** What will be read together, where and when. */
export function ReadingPlan({ draft: { location, bookCode, startTime }, onChange }: Props) {
  const { t, language } = useTranslation();
  const books = useBooks();
  return (
    <>
      <Text kind="heading">{t("chat.readingSettings")}</Text>
      <Field
        placeholder={t("chat.locationPlaceholder")}
        value={location}
        onChange={(place) => onChange({ location: place })}
      />
      <View style={styles.books}>
        <Text kind="label" style={styles.label}>
          {t("chat.selectScripture")}
        </Text>
        {books.data ? null : <ReadState query={books} />}
        {books.data?.map((book) => (
          <Chip
            key={book.id}
            title={getBookTitle(book, language)}
            selected={book.code === bookCode}
            onPress={() => onChange({ bookCode: book.code === bookCode ? "" : book.code })}
          />
        ))}
      </View>
      <DateField
        withTime
        isClearable
        icon={Bell}
        label={t("chat.readingSchedule")}
        placeholder={t("chat.setStartTime")}
        hint={t("chat.notificationHint")}
        value={startTime}
        onChange={(time) => onChange({ startTime: time })}
      />
    </>
  );
}

const styles = StyleSheet.create({
  books: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  label: { width: "100%" },
});
