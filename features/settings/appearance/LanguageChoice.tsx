import { usePressFeedback } from "core/frame/usePressFeedback";
import { changeLanguage } from "core/language/i18n";
import { type Language, languageNames, languages } from "core/language/languages";
import { useTranslation } from "core/language/useTranslation";
import { log } from "core/log";
import { Card } from "core/ui/Card";
import { IsFelt } from "core/ui/Pressable";
import { RadioGroup } from "core/ui/RadioGroup";
import { showFailure } from "core/ui/showFailure";

export function LanguageChoice() {
  const { t, language } = useTranslation();
  const vibrate = usePressFeedback();
  // No action: another language can be chosen while one is still being loaded.
  const speak = (code: Language) => {
    if (code !== language) vibrate();
    changeLanguage(code).catch((error) => {
      log.failure("Failed to change language:", error);
      showFailure(error, "common.tryAgain");
    });
  };
  return (
    <Card>
      <IsFelt value={false}>
        <RadioGroup
          solid
          label={t("settings.language")}
          value={language}
          options={languages}
          titleOf={(code) => languageNames[code]}
          onChange={speak}
        />
      </IsFelt>
    </Card>
  );
}
