import { changeLanguage } from "core/language/i18n";
import type { Language } from "core/language/languages";
import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { Chip } from "core/ui/Chip";
import { StyleSheet, View } from "react-native";

const names: [Language, string][] = [
  ["en", "EN"],
  ["ru", "RU"],
  ["hi", "हिंदी"],
];

/** For people who can't open the settings yet. */
export function LanguageSwitch() {
  const { language } = useTranslation();
  const choose = (code: Language) =>
    void changeLanguage(code).catch((error) => log.failure("The language could not be switched:", error));
  return (
    <View style={styles.switch}>
      {names.map(([code, name]) => (
        <Chip key={code} title={name} selected={code === language} onPress={() => choose(code)} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ switch: { flexDirection: "row", justifyContent: "flex-end", gap: 8 } });
