/*
 * Lets the player spend a siddhi in the current round. A press sends the round's number with the
 * siddhi, and success or failure is handled by `useAction`, which gets the bootstrap key to
 * invalidate and the caller's failure handler. The highlight comes from two sources: the running
 * request and the round's state in the snapshot.
 */
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Touchable } from "core/ui/Touchable";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoText } from "../kit/ZevoText";
import { getZevoSiddhis, type ZevoSiddhi } from "../modes";
import type { ZevoMatchSnapshot, ZevoPhase } from "../records/matchRecords";
import { SiddhiLine } from "../SiddhiLine";
import { spendZevoSiddhi } from "../zevoClient";
import { zevoKeys } from "../zevoQueries";

interface Props {
  matchCode: string;
  snapshot: ZevoMatchSnapshot | null;
  phase: ZevoPhase;
  onFailure: (error: unknown) => void;
}

/** Siddhis (special powers) for the current round. Active ones are highlighted. */
export function SiddhiPanel({ matchCode, snapshot, phase, onFailure }: Props) {
  const { t } = useTranslation();
  const userId = useUserId();
  // Isn't cleared after a request, so it means something only together with `use.isRunning`.
  const [latest, setLatest] = useState<ZevoSiddhi>();
  const round = snapshot?.currentRound;
  const use = useAction((siddhi: ZevoSiddhi, number: number) => spendZevoSiddhi(matchCode, number, siddhi), {
    invalidates: [zevoKeys.bootstrap(userId)],
    onFailure,
  });
  const press = (siddhi: ZevoSiddhi) => {
    // A running request blocks further presses of any siddhi, so two can't be sent at once from
    // here. A missing round number stops the press as well, because the request needs it.
    if (!matchCode || !round?.number || use.isRunning || phase === "round_resolved") return;
    setLatest(siddhi);
    void use.run(siddhi, round.number);
  };
  const active = round?.state.siddhis;
  // The pressed siddhi lights up at once, before the snapshot lists it. A round state that holds
  // no array counts as having no active siddhis.
  const isActive = (siddhi: ZevoSiddhi) =>
    (use.isRunning && latest === siddhi) || (Array.isArray(active) && active.includes(siddhi));
  return (
    <ZevoCard tone="night">
      <ZevoText kind="heading">{t("portal.zevo.match.siddhiPanel")}</ZevoText>
      <View>
        {getZevoSiddhis().map((siddhi) => (
          <Touchable
            key={siddhi}
            selected={isActive(siddhi)}
            onPress={() => press(siddhi)}
            style={styles.siddhi}
          >
            <SiddhiLine siddhi={siddhi} tone={isActive(siddhi) ? "surface" : "gold"} />
          </Touchable>
        ))}
      </View>
    </ZevoCard>
  );
}

const styles = StyleSheet.create({ siddhi: { justifyContent: "center", paddingVertical: 4 } });
