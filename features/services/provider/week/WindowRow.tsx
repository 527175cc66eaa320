/*
 * Shows one time window as two pressable times, with a button to remove it where that is allowed.
 * The row has no state and doesn't know its position in the day. A press reports just the bound,
 * and the parent adds the position and opens the picker. Having no state is also what lets the
 * parent key its rows by position.
 */
import { useTranslation } from "core/language/useTranslation";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Clock from "lucide-react-native/icons/clock";
import Trash from "lucide-react-native/icons/trash-2";
import { StyleSheet, View } from "react-native";
import type { DaySchedule } from "../../serviceRecords";
import type { Bound } from "./week";

interface Props {
  window: DaySchedule["slots"][number];
  onPick: (bound: Bound) => void;
  /** Undefined for the only window of a day. */
  onRemove?: () => void;
}

/** Start and end of a time window. */
export function WindowRow({ window, onPick, onRemove }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <View style={styles.row}>
      <Time
        label={t("portal.serviceSchedule.timePicker.start")}
        time={window.startTime}
        onPress={() => onPick("startTime")}
      />
      <Text tone="secondary">–</Text>
      <Time
        label={t("portal.serviceSchedule.timePicker.end")}
        time={window.endTime}
        onPress={() => onPick("endTime")}
      />
      {onRemove ? (
        <IconButton
          icon={Trash}
          color={colors.danger}
          label={t("portal.serviceSchedule.removeInterval")}
          onPress={onRemove}
        />
      ) : null}
    </View>
  );
}

/**
 * The label joins the name of the bound and its time, since the visible time alone doesn't tell a
 * start from an end. An empty time shows as dashes and can still be pressed.
 */
function Time({ label, time, onPress }: { label: string; time: string; onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <Touchable
      label={`${label}, ${time}`}
      onPress={onPress}
      style={[styles.time, { backgroundColor: colors.surface, borderColor: colors.border }]}
    >
      <Clock size={17} color={colors.accent} />
      <Text kind="strong">{time || "--:--"}</Text>
    </Touchable>
  );
}

/**
 * Both times grow equally, so they share the width left by the dash and the remove button.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  time: {
    flex: 1,
    height: 48,
    borderRadius: 14,
    borderWidth: 1,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
  },
});
