/*
 * Shows who won and four figures for the current user, computed from the snapshot by readOutcome.
 * The streak comes separately from the caller, so it can be known while the match isn't, and the
 * other way round.
 */
import { useTranslation } from "core/language/useTranslation";
import { useUserId } from "core/session/UserProvider";
import Sparkles from "lucide-react-native/icons/sparkles";
import { StyleSheet, View } from "react-native";
import { ZEVO_COLORS } from "../kit/colors";
import { Waiting } from "../kit/Waiting";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoFigures } from "../kit/ZevoFigures";
import { ZevoText } from "../kit/ZevoText";
import type { ZevoMatchSnapshot } from "../records/matchRecords";
import type { ZevoMode } from "../routes";
import { usePlayerName } from "../usePlayerName";
import { readOutcome } from "./outcome";

interface Props {
  mode: ZevoMode;
  snapshot: ZevoMatchSnapshot | undefined;
  streak: number | undefined;
  isLoading: boolean;
}

/**
 * Stands in for a name or figure that isn't known, so that the layout stays the same.
 */
const unknown = "—";

/** The winner of the match, and the player's earnings. */
export function Victory({ mode, snapshot, streak, isLoading }: Props) {
  const { t } = useTranslation();
  // The fallback to 0 also matters for the name below: if both the user and the winner were
  // undefined, they would be equal and the title would name the user as the winner.
  const ownId = useUserId() ?? 0;
  const getName = usePlayerName();
  // A reload with a snapshot at hand keeps the figures on screen. If loading ended without one,
  // the card shows dashes.
  if (!snapshot && isLoading)
    return (
      <ZevoCard tone="gold">
        <Waiting />
      </ZevoCard>
    );
  const outcome = snapshot && readOutcome(snapshot, mode, ownId);
  const winner = outcome?.winner;
  const name = winner?.userId === ownId ? t("common.me") : winner && getName(winner);
  // The score can be negative, but the earned amount can't: -4 appears as -4 in the first figure
  // and as +0 in the second. A streak of 0 is shown as 0, because only a missing value becomes a
  // dash.
  const figures = [
    { label: t("portal.zevo.results.karmaDelta"), value: outcome?.score ?? unknown },
    {
      label: t("portal.zevo.results.punnyaEarned"),
      value: outcome ? `+${Math.max(outcome.score, 0)}` : unknown,
    },
    { label: t("portal.zevo.results.bonusEarned"), value: outcome ? `+${outcome.bonus}` : unknown },
    { label: t("portal.zevo.home.streakLabel"), value: streak ?? unknown },
  ];
  return (
    <ZevoCard tone="gold">
      <View style={styles.head}>
        <Sparkles size={26} color={ZEVO_COLORS.gold} />
        <ZevoText kind="title" isHeading lines={3} style={styles.winner}>
          {t("portal.zevo.results.winner", { winner: name ?? unknown })}
        </ZevoText>
      </View>
      <ZevoFigures tone="light" figures={figures} />
    </ZevoCard>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "center", gap: 12 },
  winner: { flex: 1 },
});
