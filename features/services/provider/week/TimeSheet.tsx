/*
 * Lists the times a window's start or end can take, as a grid of chips with the current one
 * selected. The choices come from listTimes, so an end can't be set at or before the start: for a
 * start of 22:30 they are 23:00 and 23:30.
 */
import { useTranslation } from "core/language/useTranslation";
import { Chip } from "core/ui/Chip";
import { Sheet } from "core/ui/Sheet";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { DaySchedule } from "../../serviceRecords";
import { type Bound, listTimes } from "./week";

interface Props {
  bound: Bound;
  window: DaySchedule["slots"][number];
  onPick: (time: string) => void;
  onClose: () => void;
}

/** Picker for a window's start or end, in steps of 30 minutes. */
export function TimeSheet({ bound, window, onPick, onClose }: Props) {
  const { t } = useTranslation();
  const title = bound === "startTime" ? "start" : "end";
  // Closing first doesn't lose the target, because the parent's onPick still holds the position
  // and bound it was rendered with.
  const pick = (time: string) => {
    onClose();
    onPick(time);
  };
  return (
    <Sheet title={t(`portal.serviceSchedule.timePicker.${title}`)} onClose={onClose}>
      <Text tone="secondary">{t("portal.serviceSchedule.timePicker.selectTime")}</Text>
      <View role="radiogroup" style={styles.grid}>
        {listTimes(bound, window).map((time) => (
          <View key={time} style={styles.cell}>
            <Chip
              role="radio"
              solid
              title={time}
              selected={time === window[bound]}
              onPress={() => pick(time)}
            />
          </View>
        ))}
      </View>
    </Sheet>
  );
}

/**
 * Four cells fill a row. The negative margin cancels the padding of the outer cells, so the grid
 * lines up with the text above.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", margin: -4 },
  cell: { width: "25%", padding: 4 },
});
