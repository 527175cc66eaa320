/*
 * Lists the players with their scores, each above a bar that `fillFor` scales. Rows keep the order
 * of the array they are given, as nothing is sorted here.
 */
import { useTranslation } from "core/language/useTranslation";
import { StyleSheet, View } from "react-native";
import { ZEVO_COLORS } from "../kit/colors";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoProgressBar } from "../kit/ZevoProgressBar";
import { ZevoText } from "../kit/ZevoText";
import type { ZevoScoreboardEntry } from "../records/matchRecords";
import { usePlayerName } from "../usePlayerName";
import { fillFor } from "./matchFigures";

/**
 * A score of 5 fills half the bar, since (5 + 20) / 50 is 0.5. Scores of -20 or less leave it
 * empty and 30 or more fill it, while the number beside the name stays exact. Elimination changes
 * the bar's colour but doesn't remove the row.
 */
export function Scoreboard({ scoreboard }: { scoreboard: ZevoScoreboardEntry[] }) {
  const { t } = useTranslation();
  const getName = usePlayerName();
  return (
    <ZevoCard>
      <ZevoText kind="heading">{t("portal.zevo.match.scoreboardTitle")}</ZevoText>
      {scoreboard.map((entry) => (
        <View key={entry.userId} style={styles.entry}>
          <View style={styles.names}>
            <ZevoText kind="label" style={styles.name}>
              {getName(entry)}
            </ZevoText>
            <ZevoText kind="label">{String(entry.score)}</ZevoText>
          </View>
          <ZevoProgressBar
            label={getName(entry)}
            progress={fillFor(entry.score)}
            accent={entry.isEliminated ? ZEVO_COLORS.crimson : ZEVO_COLORS.emerald}
          />
        </View>
      ))}
    </ZevoCard>
  );
}

const styles = StyleSheet.create({
  entry: { gap: 6 },
  names: { flexDirection: "row", gap: 12 },
  name: { flex: 1 },
});
