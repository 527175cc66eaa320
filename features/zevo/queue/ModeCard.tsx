/*
 * Introduces the chosen mode with its arena, texts and four figures. The waiting time and the
 * rounds come from the app's own mode configuration, while the number of players and the streak
 * come from the bootstrap.
 */
import { useTranslation } from "core/language/useTranslation";
import Sparkles from "lucide-react-native/icons/sparkles";
import { Arena } from "../kit/Arena";
import { IconLine } from "../kit/IconLine";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoFigures } from "../kit/ZevoFigures";
import { ZevoText } from "../kit/ZevoText";
import { modeTitle, type ZevoModeConfig } from "../modes";
import { getZevoModePlayerCount, type ZevoBootstrap } from "../records/bootstrap";

interface Props {
  config: ZevoModeConfig;
  /**
   * Undefined until the data has loaded. The card is drawn anyway, with 0 as the number of players
   * and as the streak.
   */
  bootstrap: ZevoBootstrap | undefined;
}

/** Description and figures of the mode, with a hint for new players. */
export function ModeCard({ config, bootstrap }: Props) {
  const { t } = useTranslation();
  const { id, location, waitSeconds, rounds } = config;
  // The hint disappears only when the tutorial is known to be completed. While the bootstrap is
  // undefined, the condition is undefined too, so the hint also shows during loading and may
  // vanish once the data arrives.
  return (
    <>
      <ZevoCard>
        <Arena location={location} />
        <ZevoText kind="title">{t(modeTitle(id))}</ZevoText>
        <ZevoText quiet>{t(`portal.zevo.modes.${id}.detail`)}</ZevoText>
        <ZevoFigures
          figures={[
            {
              label: t("portal.zevo.queue.estWait"),
              value: t("portal.zevo.seconds", { count: waitSeconds }),
            },
            { label: t("portal.zevo.queue.rounds"), value: rounds },
            { label: t("portal.zevo.queue.players"), value: getZevoModePlayerCount(bootstrap, id) },
            { label: t("portal.zevo.home.streakLabel"), value: bootstrap?.activeStreak ?? 0 },
          ]}
        />
      </ZevoCard>
      {bootstrap?.tutorialState.completed ? null : (
        <ZevoCard tone="gold">
          <IconLine icon={Sparkles} title={t("portal.zevo.home.onboardingTitle")}>
            {t("portal.zevo.queue.firstMatchHint")}
          </IconLine>
        </ZevoCard>
      )}
    </>
  );
}
