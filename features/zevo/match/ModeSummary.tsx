/*
 * Shows a card with the title and explanation of the mode, followed by figures that differ by
 * mode: totals per team for "sabha", survivors and the wave for "survival", the lead and survivors
 * for "duel". Everything is computed from the scoreboard and the current round on each render,
 * with the sums left to matchFigures.
 */
import { useTranslation } from "core/language/useTranslation";
import { StyleSheet, View } from "react-native";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoMetric } from "../kit/ZevoMetric";
import { ZevoText } from "../kit/ZevoText";
import type { ZevoMatchSnapshot } from "../records/matchRecords";
import type { ZevoMode } from "../routes";
import { findLead, sumTeams } from "./matchFigures";
import { useTeamName } from "./useTeamName";

interface Props {
  /**
   * Part of the translation keys, so each mode needs a Title and a Body text under modeFocus.
   */
  mode: ZevoMode;
  snapshot: ZevoMatchSnapshot | null;
}

/** Statistics for the current mode. */
export function ModeSummary({ mode, snapshot }: Props) {
  const { t } = useTranslation();
  // Empty before the first snapshot, which makes the counts below zero instead of failing.
  const scoreboard = snapshot?.scoreboard ?? [];
  // Eliminations are the rest of the scoreboard: eight rows with three eliminated give 5 alive and
  // 8 - 5 = 3 eliminations.
  const alive = scoreboard.filter(({ isEliminated }) => !isEliminated).length;
  // Without a current round the wave is 0 and the metric reads "W0".
  const wave = snapshot?.currentRound?.number ?? 0;
  // In a duel the total is at least 1, because || replaces a length of zero: an empty scoreboard
  // reads "0/1", and two players still in the game read "2/2".
  return (
    <ZevoCard>
      <ZevoText kind="heading">{t(`portal.zevo.match.modeFocus.${mode}Title`)}</ZevoText>
      <ZevoText kind="label" quiet style={styles.body}>
        {t(`portal.zevo.match.modeFocus.${mode}Body`)}
      </ZevoText>
      {mode === "sabha" && <Teams scoreboard={scoreboard} />}
      {mode === "survival" && (
        <View style={styles.metrics}>
          <ZevoMetric label={t("portal.zevo.match.teamAlive")} value={String(alive)} />
          <ZevoMetric
            label={t("portal.zevo.match.eliminationCount")}
            value={String(scoreboard.length - alive)}
          />
          <ZevoMetric label={t("portal.zevo.match.pressureLevel")} value={`W${wave}`} />
        </View>
      )}
      {mode === "duel" && (
        <View style={styles.metrics}>
          <ZevoMetric label={t("portal.zevo.match.leadDelta")} value={String(findLead(scoreboard))} />
          <ZevoMetric label={t("portal.zevo.match.teamAlive")} value={`${alive}/${scoreboard.length || 1}`} />
        </View>
      )}
    </ZevoCard>
  );
}

/**
 * sumTeams condenses the scoreboard into one record per team. Ready and alive are shown as shares
 * of the members, so a team of three with two ready reads "2/3". The result is a bare list of
 * blocks, spaced by the gap of the card around it.
 */
function Teams({ scoreboard }: Pick<ZevoMatchSnapshot, "scoreboard">) {
  const { t } = useTranslation();
  const getTeamName = useTeamName();
  return sumTeams(scoreboard).map(({ teamKey, score, members, ready, alive }) => (
    <View key={teamKey} style={styles.team}>
      <ZevoText kind="strong">{getTeamName(teamKey)}</ZevoText>
      <View style={styles.metrics}>
        <ZevoMetric label={t("portal.zevo.match.teamScore")} value={String(score)} />
        <ZevoMetric label={t("portal.zevo.match.teamReady")} value={`${ready}/${members}`} />
        <ZevoMetric label={t("portal.zevo.match.teamAlive")} value={`${alive}/${members}`} />
      </View>
    </View>
  ));
}

const styles = StyleSheet.create({
  body: { fontWeight: "400", lineHeight: 21 },
  team: { gap: 4 },
  metrics: { flexDirection: "row", flexWrap: "wrap", gap: 12 },
});
