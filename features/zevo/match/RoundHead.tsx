/*
 * Draws the head of the match screen from the snapshot, the connection state and the clock's
 * values, and supplies the countdown that the screen's footer shows too. The player's own score
 * comes first and the other players follow in the scoreboard's order. Everything is derived again
 * on each render, so a new snapshot or a new second is enough to update it.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { useUserId } from "core/session/UserProvider";
import Timer from "lucide-react-native/icons/timer";
import { StyleSheet, View } from "react-native";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoMetric } from "../kit/ZevoMetric";
import { ZevoPill } from "../kit/ZevoPill";
import { useInk, ZevoText } from "../kit/ZevoText";
import type { ZevoMatchSnapshot, ZevoPhase } from "../records/matchRecords";
import { ConnectionLine, connectionLabels } from "../session/ConnectionLine";
import type { ZevoConnectionState } from "../session/matchEvents";
import { usePlayerName } from "../usePlayerName";

interface Props {
  snapshot: ZevoMatchSnapshot | null;
  connectionState: ZevoConnectionState;
  phase: ZevoPhase;
  seconds: number;
}

/** Round number, countdown, connection state and scores. */
export function RoundHead({ snapshot, connectionState, phase, seconds }: Props) {
  const { t } = useTranslation();
  const format = useFormat();
  const userId = useUserId();
  const getName = usePlayerName();
  // Before the first snapshot these defaults lead to round 0, a score of 0, no other players and a
  // dash in place of the server's time.
  const { scoreboard = [], currentRound, serverTime } = snapshot ?? {};
  // Takes the first entry if the user's id isn't on the scoreboard. With an empty scoreboard it
  // stays undefined, and the score below reads 0.
  const own = scoreboard.find((entry) => entry.userId === userId) ?? scoreboard[0];
  const others = scoreboard.filter((entry) => entry.userId !== userId);
  return (
    <ZevoCard tone="gold">
      <View style={styles.head}>
        <ZevoText kind="title" isHeading>
          {t("portal.zevo.match.round", { round: currentRound?.number ?? 0 })}
        </ZevoText>
        <Countdown seconds={seconds} />
      </View>
      <View style={styles.row}>
        <ZevoPill tone="night" label={t(`portal.zevo.phases.${phase}`)} />
        <ZevoPill label={t(connectionLabels[connectionState])} />
      </View>
      <View style={styles.row}>
        <ZevoMetric tone="light" label={t("portal.zevo.match.you")} value={String(own?.score ?? 0)} />
        {others.map((entry) => (
          <ZevoMetric key={entry.userId} tone="light" label={getName(entry)} value={String(entry.score)} />
        ))}
      </View>
      <ConnectionLine state={connectionState}>
        {t("portal.zevo.match.serverClock", { value: serverTime ? format.time(serverTime) : "—" })}
      </ConnectionLine>
    </ZevoCard>
  );
}

/**
 * Runs no timer of its own: the head and the footer agree because both get the same `seconds`.
 * Tabular digits have equal widths, which keeps the text from shifting sideways as the number
 * changes.
 */
export function Countdown({ seconds }: { seconds: number }) {
  const { t } = useTranslation();
  const ink = useInk();
  return (
    <View style={styles.countdown}>
      <Timer size={20} color={ink} />
      <ZevoText kind="heading" isHeading={false} style={styles.seconds}>
        {t("portal.zevo.seconds", { count: seconds })}
      </ZevoText>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", gap: 12 },
  row: { flexDirection: "row", flexWrap: "wrap", gap: 10 },
  countdown: { flexDirection: "row", alignItems: "center", gap: 6 },
  seconds: { fontVariant: ["tabular-nums"] },
});
