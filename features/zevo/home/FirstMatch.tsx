/*
 * Shows a translated heading, an introduction and three steps in a card. It has no props or state:
 * the home screen decides when to show it, which is until the tutorial is completed.
 */
import { useTranslation } from "core/language/useTranslation";
import Sparkles from "lucide-react-native/icons/sparkles";
import { IconLine } from "../kit/IconLine";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoText } from "../kit/ZevoText";

/** Introduction for new players. */
export function FirstMatch() {
  const { t } = useTranslation();
  return (
    <ZevoCard>
      <IconLine icon={Sparkles} title={t("portal.zevo.home.onboardingTitle")}>
        {t("portal.zevo.home.onboardingBody")}
      </IconLine>
      <ZevoText>{t("portal.zevo.home.onboardingStep1")}</ZevoText>
      <ZevoText>{t("portal.zevo.home.onboardingStep2")}</ZevoText>
      <ZevoText>{t("portal.zevo.home.onboardingStep3")}</ZevoText>
    </ZevoCard>
  );
}
