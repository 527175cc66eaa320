/*
 * Shows how many players have confirmed, as a ratio and as a bar, together with the phase and the
 * state of the connection. All figures come from the snapshot passed in, so the card changes when
 * the parent supplies a new one.
 */
import { useTranslation } from "core/language/useTranslation";
import { StyleSheet, View } from "react-native";
import { Waiting } from "../kit/Waiting";
import { ZevoCard } from "../kit/ZevoCard";
import { ZevoPill } from "../kit/ZevoPill";
import { ZevoProgressBar } from "../kit/ZevoProgressBar";
import { ZevoText } from "../kit/ZevoText";
import type { ZevoMatchSnapshot } from "../records/matchRecords";
import { ConnectionLine, connectionLabels } from "../session/ConnectionLine";
import type { ZevoConnectionState } from "../session/matchEvents";

interface Props {
  snapshot: ZevoMatchSnapshot | null;
  connectionState: ZevoConnectionState;
}

/** Number of players who are ready. */
export function ReadyCheck({ snapshot, connectionState }: Props) {
  const { t } = useTranslation();
  // Without a snapshot the lists are empty and the phase is "lobby", so the phase label always has
  // a key to look up.
  const { players = [], readyUserIds = [], phase = "lobby" } = snapshot ?? {};
  const ratio = `${readyUserIds.length}/${players.length}`;
  // The loading row appears only while the first snapshot is awaited. A later reconnect keeps the
  // last figures on screen, and a missing snapshot in another state shows 0/0 next to the
  // connection label. Three of four players fill the bar to 0.75; the check for zero players
  // avoids dividing 0 by 0.
  return (
    <ZevoCard tone="gold">
      <ZevoText kind="heading">{t("portal.zevo.lobby.readyCheck")}</ZevoText>
      {!snapshot && connectionState === "connecting" ? (
        <Waiting />
      ) : (
        <>
          <ZevoText kind="display">{ratio}</ZevoText>
          <ZevoProgressBar
            label={t("portal.zevo.lobby.readyCheck")}
            progress={players.length > 0 ? readyUserIds.length / players.length : 0}
          />
          <View style={styles.pills}>
            <ZevoPill tone="night" label={t(`portal.zevo.phases.${phase}`)} />
            <ZevoPill label={t(connectionLabels[connectionState])} />
          </View>
          <ConnectionLine state={connectionState}>{t("portal.zevo.lobby.connectionHint")}</ConnectionLine>
        </>
      )}
    </ZevoCard>
  );
}

const styles = StyleSheet.create({ pills: { flexDirection: "row", flexWrap: "wrap", gap: 8 } });
