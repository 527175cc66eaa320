/*
 * Picks one sentence about the final scoreboard according to the mode and shows it in a card under
 * a title for that mode. The figures come from the helpers in outcome, which also cover empty
 * scoreboards and users who aren't listed.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUserId } from "core/session/UserProvider";
import Trophy from "lucide-react-native/icons/trophy";
import { IconLine } from "../kit/IconLine";
import { ZevoCard } from "../kit/ZevoCard";
import { useTeamName } from "../match/useTeamName";
import type { ZevoScoreboardEntry } from "../records/matchRecords";
import type { ZevoMode } from "../routes";
import { findGap, findOwnTeam, findPlace } from "./outcome";

interface Props {
  mode: ZevoMode;
  scoreboard: ZevoScoreboardEntry[];
}

/** Result in terms of the mode: lead, team score or position. */
export function ModeLine({ mode, scoreboard }: Props) {
  const { t } = useTranslation();
  const getTeamName = useTeamName();
  // If 0 matches no entry, findOwnTeam uses the first entry's team and findPlace returns the last
  // position.
  const ownId = useUserId() ?? 0;
  const describe = () => {
    if (mode === "sabha") {
      const { teamKey, score } = findOwnTeam(scoreboard, ownId);
      return t("portal.zevo.results.modeSummary.sabhaBody", { team: getTeamName(teamKey), score });
    }
    if (mode === "survival") {
      // An empty scoreboard gives place 1 of 1, so the total is never below the place.
      const [place, total] = [findPlace(scoreboard, ownId), scoreboard.length || 1];
      return t("portal.zevo.results.modeSummary.survivalBody", { place, total });
    }
    // The gap has no sign: scores of 3 and 7 give 4, whoever is ahead.
    return t("portal.zevo.results.modeSummary.duelBody", { delta: findGap(scoreboard) });
  };
  return (
    <ZevoCard>
      <IconLine icon={Trophy} title={t(`portal.zevo.results.modeSummary.${mode}Title`)}>
        {describe()}
      </IconLine>
    </ZevoCard>
  );
}
