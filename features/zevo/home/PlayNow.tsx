/*
 * Previews the recommended mode with its arena and figures. It has no button, as the screen's
 * footer starts the match.
 */
import { useTranslation } from "core/language/useTranslation";
import { Arena } from "../kit/Arena";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoText } from "../kit/ZevoText";
import { getZevoModeConfig, modeTitle } from "../modes";
import type { ZevoBootstrap } from "../records/bootstrap";
import { ModeFigures } from "./ModeFigures";

/** Preview of the next match. */
export function PlayNow({ bootstrap }: { bootstrap?: ZevoBootstrap }) {
  const { t } = useTranslation();
  // Without data this passes undefined and still gets a mode to show, so the preview also works
  // while loading. The text for a first match then has to wait, as it needs a loaded, uncompleted
  // `tutorialState`.
  const mode = getZevoModeConfig(bootstrap?.recommendedMode);
  return (
    <ZevoCard tone="night">
      <Arena location={mode.location} />
      <ZevoText kind="title" isHeading>
        {t("portal.zevo.home.playNowTitle")}
      </ZevoText>
      <ZevoText quiet>
        {bootstrap && !bootstrap.tutorialState.completed
          ? t("portal.zevo.home.firstMatchBody")
          : t("portal.zevo.home.recommendedMode", { mode: t(modeTitle(mode.id)) })}
      </ZevoText>
      <ModeFigures mode={mode} bootstrap={bootstrap} tone="light" />
    </ZevoCard>
  );
}
