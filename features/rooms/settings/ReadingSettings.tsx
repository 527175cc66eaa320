/*
 * Edits the part of the settings form that concerns reading together. The values come from `form`
 * and edits go back into it, so nothing here sends a request; that waits for the save button.
 */
import { useTranslation } from "core/language/useTranslation";
import { type Form, FormField } from "core/ui/FormField";
import { RadioGroup } from "core/ui/RadioGroup";
import { Stepper } from "core/ui/Stepper";
import { SwitchRow } from "core/ui/SwitchRow";
import { StyleSheet, View } from "react-native";
import type { SettingsValues } from "./settingsForm";

/**
 * A room can hold a code outside this list, and the form keeps it until one of these is picked.
 */
const books = ["bg", "sb", "cc", "iso", "nod"] as const;

/** Whether the room reads a book together, and from which verse. */
export function ReadingSettings({ form }: { form: Form<SettingsValues> }) {
  const { t } = useTranslation();
  const { values, change } = form;
  // Switching the reading off changes `isReading` alone. The book and position stay in the form
  // and reappear when it is switched on again; `writeSettings` resets them on saving.
  const { isReading, bookCode, currentChapter, currentVerse } = values;
  // Numbers start at 1, so a step back from 1 stays there: max(1, 1 - 1) = 1. No upper limit
  // applies; for a verse that the chapter lacks, `useReading` falls back to the first entry.
  const step = (number: number, direction: 1 | -1) => Math.max(1, number + direction);
  return (
    <>
      <SwitchRow
        title={t("chat.enableReading")}
        detail={t("chat.enableReadingDesc")}
        value={isReading}
        onChange={(isOn) => change({ isReading: isOn })}
      />
      {isReading ? (
        <>
          <FormField
            form={form}
            name="location"
            label={t("chat.locationPlaceholder")}
            placeholder={t("chat.locationPlaceholder")}
          />
          <RadioGroup
            solid
            label={t("chat.selectScripture")}
            options={books}
            titleOf={(book) => t(`reader.books.${book}`)}
            value={bookCode}
            onChange={(book) => change({ bookCode: book })}
          />
          <View style={styles.steppers}>
            <Stepper
              label={t("reader.chapter")}
              value={currentChapter}
              onStep={(direction) => change({ currentChapter: step(currentChapter, direction) })}
            />
            <Stepper
              label={t("reader.verse")}
              value={currentVerse}
              onStep={(direction) => change({ currentVerse: step(currentVerse, direction) })}
            />
          </View>
        </>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ steppers: { flexDirection: "row", gap: 12 } });
