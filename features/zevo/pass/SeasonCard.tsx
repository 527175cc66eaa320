/*
 * Shows the season, the progress of the pass and the player's streak from the bootstrap data.
 * Without a season, general texts replace its name and description and the dates are left out.
 */
import { useTranslation } from "core/language/useTranslation";
import { ZEVO_COLORS } from "../kit/colors";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoPill } from "../kit/ZevoPill";
import { ZevoProgressBar } from "../kit/ZevoProgressBar";
import { ZevoText } from "../kit/ZevoText";
import type { ZevoBootstrap } from "../records/bootstrap";
import { useZevoDate } from "../useZevoDate";

/** Number of points for a complete pass. */
const fullPass = 100;

export function SeasonCard({ bootstrap }: { bootstrap: ZevoBootstrap }) {
  const { t } = useTranslation();
  const formatDate = useZevoDate();
  // The bar prefers the pass: 45 points give 45 / 100 = 0.45, and 0 points give an empty bar, not
  // the fallback. Without pass progress it takes `nextRankProgress` undivided, or 0 without that.
  // An empty name or description is replaced like a missing one.
  const { activeSeason: season, passProgress, profile, activeStreak } = bootstrap;
  return (
    <ZevoCard tone="gold">
      <ZevoText kind="title" isHeading>
        {season?.name || t("portal.zevo.pass.title")}
      </ZevoText>
      <ZevoText quiet>{season?.description || t("portal.zevo.pass.progressCopy")}</ZevoText>
      {season ? (
        <ZevoText kind="caption" quiet>
          {t("portal.zevo.pass.seasonDates", {
            start: formatDate(season.startsAt),
            end: formatDate(season.endsAt),
          })}
        </ZevoText>
      ) : null}
      <ZevoProgressBar
        label={t("portal.zevo.pass.title")}
        progress={passProgress ? passProgress.currentPoints / fullPass : (profile?.nextRankProgress ?? 0)}
        accent={ZEVO_COLORS.parchment}
      />
      <ZevoPill label={`${t("portal.zevo.home.streakLabel")}: ${activeStreak}`} />
    </ZevoCard>
  );
}
