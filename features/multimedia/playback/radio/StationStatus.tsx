/*
 * Shows a coloured dot and a label for a station's status, which is the catalogue's value until
 * the station is in the player and its state says more.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { StationInPlayer } from "../nowPlaying";
import { useStationInPlayer } from "./useStationInPlayer";

/** Shows whether a station is online. */
export function StationStatus({ station }: { station: StationInPlayer }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  const { status } = useStationInPlayer(station);
  // Label and colour are chosen together so that they can't disagree. Any status other than the
  // two known ones, including the empty default, counts as still being checked.
  const [label, color] =
    status === "online"
      ? ([t("multimedia.radio.online"), colors.success] as const)
      : status === "offline"
        ? ([t("multimedia.radio.offline"), colors.danger] as const)
        : ([t("multimedia.radio.checking"), colors.warning] as const);
  return (
    <View style={styles.row}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <Text kind="label">{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 8 },
  dot: { width: 9, height: 9, borderRadius: 5 },
});
