/*
 * Offers the languages by their names and switches the app to the one pressed. The mark follows
 * the wanted language while the change is running and the current language otherwise.
 */
import { usePressFeedback } from "core/frame/usePressFeedback";
import { changeLanguage } from "core/language/i18n";
import { type Language, languageNames, languages } from "core/language/languages";
import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { Card } from "core/ui/Card";
import { HapticFeedback } from "core/ui/Pressable";
import { RadioGroup } from "core/ui/RadioGroup";
import { showFailure } from "core/ui/showFailure";
import { useState } from "react";

export function LanguageChoice() {
  const { t, language } = useTranslation();
  const vibrate = usePressFeedback();
  // Marks the choice at once, while its texts are loading. Another one can be chosen meanwhile.
  const [wanted, setWanted] = useState<Language>();
  // The catch comes before the then, so the mark is cleared after a failure too and returns to the
  // current language. It is cleared only if it still belongs to this call: when A and then B are
  // pressed, the end of A leaves B marked.
  const speak = (code: Language) => {
    if (code !== language) vibrate();
    setWanted(code);
    changeLanguage(code)
      .catch((error) => {
        log.failure("Failed to change language:", error);
        showFailure(error, "common.tryAgain");
      })
      .then(() => setWanted((latest) => (latest === code ? undefined : latest)));
  };
  return (
    <Card>
      <HapticFeedback value={false}>
        <RadioGroup
          solid
          label={t("settings.language")}
          value={wanted ?? language}
          options={languages}
          titleOf={(code) => languageNames[code]}
          onChange={speak}
        />
      </HapticFeedback>
    </Card>
  );
}
