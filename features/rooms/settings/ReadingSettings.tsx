import { useTranslation } from "core/language/useTranslation";
import { Field } from "core/ui/Field";
import { RadioGroup } from "core/ui/RadioGroup";
import { Stepper } from "core/ui/Stepper";
import { SwitchRow } from "core/ui/SwitchRow";
import { StyleSheet, View } from "react-native";
import type { SettingsValues } from "./settingsForm";

const books = ["bg", "sb", "cc", "iso", "nod"] as const;

interface Props {
  values: SettingsValues;
  onChange: (changes: Partial<SettingsValues>) => void;
}

/** Whether something is read together, and where that begins. */
export function ReadingSettings({ values, onChange }: Props) {
  const { t } = useTranslation();
  const { isReading, location, bookCode, currentChapter, currentVerse } = values;
  const step = (number: number, direction: 1 | -1) => Math.max(1, number + direction);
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
          <RadioGroup
            solid
            label={t("chat.selectScripture")}
            options={books}
            titleOf={(book) => t(`reader.books.${book}`)}
            value={bookCode}
            onChange={(book) => onChange({ bookCode: book })}
          />
          <View style={styles.steppers}>
            <Stepper
              label={t("reader.chapter")}
              value={currentChapter}
              onStep={(direction) => onChange({ currentChapter: step(currentChapter, direction) })}
            />
            <Stepper
              label={t("reader.verse")}
              value={currentVerse}
              onStep={(direction) => onChange({ currentVerse: step(currentVerse, direction) })}
            />
          </View>
        </>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({ steppers: { flexDirection: "row", gap: 12 } });
