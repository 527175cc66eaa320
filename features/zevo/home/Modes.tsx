/*
 * Shows a card for each mode in the bootstrap data, with its arena, description, figures and a
 * button to play it. `findPlayAction` supplies both the label and the action of the button, so the
 * two always match.
 */
import { useTranslation } from "core/language/useTranslation";
import { CardName } from "core/ui/Touchable";
import { Arena } from "../kit/Arena";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoPrimaryButton } from "../kit/ZevoPrimaryButton";
import { ZevoSectionTitle } from "../kit/ZevoSectionTitle";
import { ZevoText } from "../kit/ZevoText";
import { modeTitle } from "../modes";
import type { ZevoBootstrap } from "../records/bootstrap";
import { findPlayAction } from "./findPlayAction";
import { ModeFigures } from "./ModeFigures";

export function Modes({ bootstrap }: { bootstrap: ZevoBootstrap }) {
  const { t } = useTranslation();
  return (
    <>
      <ZevoSectionTitle
        title={t("portal.zevo.home.modesTitle")}
        subtitle={t("portal.zevo.home.modesSubtitle")}
      />
      {bootstrap.modes.map((mode) => {
        // With a mode given, only matches and queue entries of that mode count. An open duel thus
        // turns the button of the duel card into "open", while the other cards still offer to
        // join.
        const play = findPlayAction(bootstrap, mode.id);
        return (
          <ZevoCard key={mode.id}>
            <Arena location={mode.location} />
            <ZevoText kind="title">{t(modeTitle(mode.id))}</ZevoText>
            <ZevoText quiet>{t(`portal.zevo.modes.${mode.id}.detail`)}</ZevoText>
            <ModeFigures mode={mode} bootstrap={bootstrap} tone="dark" />
            <CardName value={t(modeTitle(mode.id))}>
              <ZevoPrimaryButton tone="night" label={t(play.label)} onPress={play.go} />
            </CardName>
          </ZevoCard>
        );
      })}
    </>
  );
}
