/*
 * Warns that the data on screen may be outdated, and names the time of the last successful update.
 * It keeps no state: the query's flags decide on each render whether the note appears, so it
 * vanishes once they recover.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import CloudOff from "lucide-react-native/icons/cloud-off";
import { StyleSheet, View } from "react-native";
import { Text } from "./Text";
import { useTheme } from "./useTheme";

interface Props {
  /** A `useRead` with `usePolling`. */
  query: { isRefetchError: boolean; fetchStatus: string; dataUpdatedAt: number };
}

/** Shows how old the data is if polling fails. Renders nothing otherwise. */
export function StaleNote({ query: { isRefetchError, fetchStatus, dataUpdatedAt } }: Props) {
  const { t } = useTranslation();
  const format = useFormat();
  const { colors, inks } = useTheme();
  // Either condition is enough: a paused fetch shows the note even though no refetch has failed.
  // The return has to stay below the hooks, which must run in the same order on every render.
  if (!isRefetchError && fetchStatus !== "paused") return null;
  return (
    <View role="status" style={[styles.note, { backgroundColor: colors.accentSoft }]}>
      <CloudOff size={18} color={inks.warning} />
      <Text kind="label" tone="warning" style={styles.text}>
        {t("app.oldSince", { time: format.time(dataUpdatedAt) })}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  note: {
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    marginHorizontal: 12,
    marginVertical: 4,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 14,
  },
  text: { flex: 1 },
});
