/*
 * Shows a row of languages and changes the app's language when one is pressed. It keeps no state
 * of its own: the highlighted choice is the language that useTranslation reports, so it follows
 * changes made elsewhere too. A failed change is only logged, and the guest sees no message.
 */
import { changeLanguage } from "core/language/i18n";
import { type Language, languageNames } from "core/language/languages";
import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { inkOnBright, useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";

/**
 * The order here is the order on screen. A language missing from this list can't be chosen by a
 * guest, even if the app has its texts.
 */
const names: [Language, string][] = [
  ["en", "EN"],
  ["ru", "RU"],
  ["hi", languageNames.hi],
];

/** Language switch for guests, who can't open the settings yet. */
export function LanguageSwitch() {
  const { language } = useTranslation();
  const { brand } = useTheme();
  const { surface, border, gradientEnd } = brand.colors;
  // Also handles the current language: choosing it cancels another one that is still loading.
  const choose = (code: Language) =>
    void changeLanguage(code).catch((error) => log.failure("Failed to change language:", error));
  return (
    <View style={[styles.switch, { backgroundColor: surface, borderColor: border }]}>
      {names.map(([code, name]) => {
        // The chosen label lies on the bright gradient colour, so it gets its own ink instead of
        // the theme's text colour.
        const isChosen = code === language;
        return (
          <Touchable
            key={code}
            selected={isChosen}
            onPress={() => choose(code)}
            style={[styles.choice, isChosen && { backgroundColor: gradientEnd }]}
          >
            <Text
              kind="label"
              tone={isChosen ? "primary" : "secondary"}
              style={isChosen && { color: inkOnBright }}
            >
              {name}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  switch: { alignSelf: "flex-end", flexDirection: "row", borderRadius: 24, borderWidth: 1 },
  choice: { paddingHorizontal: 14, borderRadius: 22, alignItems: "center", justifyContent: "center" },
});
