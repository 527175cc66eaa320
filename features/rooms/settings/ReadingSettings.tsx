import { useTranslation } from "core/language/useTranslation";
import { Field } from "core/ui/Field";
import { RadioGroup } from "core/ui/RadioGroup";
import { Stepper } from "core/ui/Stepper";
import { SwitchRow } from "core/ui/SwitchRow";
import { ReadState } from "core/ui/states";
import { getBookTitle, useBooks } from "features/library";
import { StyleSheet, View } from "react-native";
import { normalizeBookCode } from "../reading/scriptureQueries";
import { findBeside } from "../reading/steps";
import { numberOf, useBook } from "../reading/useBook";
import type { SettingsValues } from "./settingsForm";

interface Props {
  values: SettingsValues;
  onChange: (changes: Partial<SettingsValues>) => void;
}

/** Whether something is read together, and where that begins. */
export function ReadingSettings({ values, onChange }: Props) {
  const { t, language } = useTranslation();
  const { isReading, location, bookCode, currentChapter, currentVerse } = values;
  const books = useBooks();
  const titles = new Map(books.data?.map((book) => [book.code, getBookTitle(book, language)]));
  const { chapters, verses } = useBook(values);
  const openBook = (code: string) => {
    if (code !== normalizeBookCode(bookCode))
      onChange({ bookCode: code, currentChapter: 1, currentVerse: 1 });
  };
  const openChapter = (chapter: number) => {
    if (chapter !== currentChapter) onChange({ currentChapter: chapter, currentVerse: 1 });
  };
  return (
    <>
      <SwitchRow
        title={t("chat.enableReading")}
        detail={t("chat.enableReadingDesc")}
        value={isReading}
        onChange={(isOn) => onChange({ isReading: isOn })}
      />
      {isReading ? (
        <>
          <Field
            label={t("chat.locationPlaceholder")}
            placeholder={t("chat.locationPlaceholder")}
            value={location}
            onChange={(place) => onChange({ location: place })}
          />
          {books.data ? (
            <RadioGroup
              solid
              label={t("chat.selectScripture")}
              options={[...titles.keys()]}
              titleOf={(code) => titles.get(code) ?? code}
              value={normalizeBookCode(bookCode)}
              onChange={openBook}
            />
          ) : (
            <ReadState query={books} />
          )}
          <View style={styles.steppers}>
            <Stepper
              label={t("reader.chapter")}
              value={currentChapter}
              onStep={(direction) => openChapter(step(chapters, currentChapter, direction))}
            />
            <Stepper
              label={t("reader.verse")}
              value={currentVerse}
              onStep={(direction) =>
                onChange({ currentVerse: step(verses.map(numberOf), currentVerse, direction) })
              }
            />
          </View>
        </>
      ) : null}
    </>
  );
}

/** To the next one that the book has, as far as that is known. */
const step = (known: number[], current: number, direction: 1 | -1): number =>
  known.length > 0 ? (findBeside(known, current, direction) ?? current) : Math.max(1, current + direction);

const styles = StyleSheet.create({ steppers: { flexDirection: "row", gap: 12 } });
