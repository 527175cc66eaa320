/*
 * Edits the part of a room draft that concerns a shared reading: its place, book and start time.
 * All values live in the form it is given, and each control reports only the field it changes. The
 * books are loaded separately, so the other fields can be filled in while they are still on their
 * way.
 */
import { useTranslation } from "core/language/useTranslation";
import { Chip } from "core/ui/Chip";
import { DateField } from "core/ui/DateField";
import { type Form, FormField } from "core/ui/FormField";
import { ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { getBookTitle, useBooks } from "features/library";
import Bell from "lucide-react-native/icons/bell";
import { StyleSheet, View } from "react-native";
import type { RoomDraft } from "./roomDraft";

/** Book, place and time of a shared reading. */
export function ReadingPlan({ form }: { form: Form<RoomDraft> }) {
  const { t, language } = useTranslation();
  // At most one book is chosen, as the draft holds a single code. Pressing the chosen chip clears
  // it: with "bg" chosen, "bg" gives "", and any other chip replaces it.
  const { values, change } = form;
  const books = useBooks();
  return (
    <>
      <Text kind="heading">{t("chat.readingSettings")}</Text>
      <FormField form={form} name="location" placeholder={t("chat.locationPlaceholder")} />
      <View style={styles.books}>
        <Text kind="label" style={styles.label}>
          {t("chat.selectScripture")}
        </Text>
        {books.data ? null : <ReadState query={books} />}
        {books.data?.map((book) => (
          <Chip
            key={book.code}
            title={getBookTitle(book, language)}
            selected={book.code === values.bookCode}
            onPress={() => change({ bookCode: book.code === values.bookCode ? "" : book.code })}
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
        value={values.startTime}
        onChange={(startTime) => change({ startTime })}
      />
    </>
  );
}

/**
 * The full width gives the label a line of its own in the wrapping row, so the chips start below
 * it.
 */
const styles = StyleSheet.create({
  books: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  label: { width: "100%" },
});
