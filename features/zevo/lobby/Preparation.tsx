/*
 * Shows a card with the title, the explanation and a few live figures for the chosen mode. The
 * figures are derived from the latest snapshot on each render, with fallbacks that keep the card
 * filled while lists are still empty. The countdown comes from useMatchClock and is shown for
 * duels only.
 */
import { useTranslation } from "core/language/useTranslation";
import { StyleSheet, View } from "react-native";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoMetric } from "../kit/ZevoMetric";
import { ZevoText } from "../kit/ZevoText";
import type { ZevoMatchSnapshot } from "../records/matchRecords";
import type { ZevoMode } from "../routes";
import { useMatchClock } from "../session/matchClock";
import { groupByTeam } from "./lobbyFigures";

interface Props {
  /**
   * Becomes part of the translation keys, so a new mode needs its own Title and Body texts under
   * modePrep.
   */
  mode: ZevoMode;
  snapshot: ZevoMatchSnapshot | null;
}

/** Seconds until a lobby closes, used before the first snapshot. */
const defaultWait = 12;

/** Explains the mode before the match begins. */
export function Preparation({ mode, snapshot }: Props) {
  const { t } = useTranslation();
  const { seconds } = useMatchClock(snapshot);
  // The empty lists cover both a null snapshot and fields that are undefined.
  const { players = [], readyUserIds = [], queueEntries = [], scoreboard = [] } = snapshot ?? {};
  const ready = `${readyUserIds.length}/${players.length}`;
  // A count of zero falls back to the number of players. Five entries with two eliminated give 3;
  // no entries and four players give 4.
  const alive = queueEntries.filter(({ status }) => status !== "eliminated").length || players.length;
  // Same pattern: without a ready entry in the queue, the length of readyUserIds counts.
  const readyCount = queueEntries.filter(({ status }) => status === "ready").length || readyUserIds.length;
  const teams = scoreboard.length || groupByTeam(queueEntries).length || 2;
  return (
    <ZevoCard>
      <ZevoText kind="heading">{t(`portal.zevo.lobby.modePrep.${mode}Title`)}</ZevoText>
      <ZevoText kind="label" quiet style={styles.body}>
        {t(`portal.zevo.lobby.modePrep.${mode}Body`)}
      </ZevoText>
      <View style={styles.metrics}>
        {mode === "sabha" && <ZevoMetric label={t("portal.zevo.match.teamScore")} value={String(teams)} />}
        {mode === "survival" && <ZevoMetric label={t("portal.zevo.match.teamAlive")} value={String(alive)} />}
        <ZevoMetric
          label={t("portal.zevo.match.teamReady")}
          value={mode === "survival" ? String(readyCount) : ready}
        />
        {mode === "duel" && (
          <ZevoMetric
            label={t("portal.zevo.queue.estWait")}
            value={t("portal.zevo.seconds", { count: snapshot ? seconds : defaultWait })}
          />
        )}
      </View>
    </ZevoCard>
  );
}

const styles = StyleSheet.create({
  body: { fontWeight: "400", lineHeight: 21 },
  metrics: { flexDirection: "row", flexWrap: "wrap", gap: 12 },
});
