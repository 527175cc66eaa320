/*
 * Lets the user tick preachers or services for a festival in a sheet. The two exported pickers
 * turn their records into rows of one shape and leave the rest to `PickerSheet`. That sheet works
 * on its own draft of the ids, and the form hears of it when the user saves. Closing the sheet in
 * another way drops the draft.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { CheckMark } from "core/ui/CheckMark";
import { Sheet } from "core/ui/Sheet";
import { PartState, type ReadQuery } from "core/ui/states";
import { Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import type { Channel } from "features/channels";
import type { BookableService } from "features/services";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { toggle } from "./guests";

interface Picker {
  /** The query of the list. */
  query: ReadQuery;
  /** May contain ids that the list doesn't. */
  selectedIds: number[];
  /**
   * Receives the complete new selection, which replaces the old one, and not the difference
   * between them.
   */
  onApply: (ids: number[]) => void;
  onClose: () => void;
}

export function FestivalPreacherPickerModal({ channels, ...picker }: Picker & { channels: Channel[] }) {
  const { t } = useTranslation();
  // Channels spell their key `ID`, while rows use `id`.
  const rows = channels.map(({ ID, title }) => ({ id: ID, title }));
  return <PickerSheet title={t("ads.festivals.preacherPickerTitle")} rows={rows} {...picker} />;
}

export function FestivalServicePickerModal({
  services,
  ...picker
}: Picker & { services: BookableService[] }) {
  const { t } = useTranslation();
  // The number under the title tells apart services that have the same title.
  const rows = services.map(({ id, title }) => ({ id, title, detail: `#${id}` }));
  return <PickerSheet title={t("ads.festivals.servicePickerTitle")} rows={rows} {...picker} />;
}

interface SheetProps extends Picker {
  title: string;
  rows: PickerRow[];
}

interface PickerRow {
  id: number;
  title: string;
  detail?: string;
}

/** Applies the ticks when they are saved. */
function PickerSheet({ title, rows, query, selectedIds, onApply, onClose }: SheetProps) {
  const { t } = useTranslation();
  // `selectedIds` is read when the sheet mounts, and later changes of it don't reach the draft.
  // The sheet therefore has to be mounted anew for each opening, as `Guests` does. Ids without a
  // row stay in the draft, are saved again and count towards the limit in `toggle`.
  const [ids, setIds] = useState(selectedIds);
  const save = () => {
    // Applies before closing, because closing unmounts the sheet and its draft with it.
    onApply(ids);
    onClose();
  };
  return (
    <Sheet title={title} onClose={onClose} footer={<Button title={t("common.save")} onPress={save} />}>
      <PartState query={query} />
      <View>
        {rows.map((row) => (
          <TickRow
            key={row.id}
            row={row}
            isTicked={ids.includes(row.id)}
            onPress={() => setIds((now) => toggle(now, row.id))}
          />
        ))}
      </View>
    </Sheet>
  );
}

interface RowProps {
  row: PickerRow;
  isTicked: boolean;
  onPress: () => void;
}

/**
 * Holds no state of its own: the tick follows from the draft of the sheet. The row acts as one
 * checkbox, so a press anywhere on it counts.
 */
function TickRow({ row: { title, detail }, isTicked, onPress }: RowProps) {
  const { colors } = useTheme();
  return (
    <Touchable
      role="checkbox"
      selected={isTicked}
      onPress={onPress}
      style={[styles.row, { borderColor: colors.border }]}
    >
      <View style={styles.texts}>
        <Text kind="strong" lines={1}>
          {title}
        </Text>
        {detail ? (
          <Text kind="caption" tone="secondary" lines={1}>
            {detail}
          </Text>
        ) : null}
      </View>
      <CheckMark value={isTicked} isRound />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingVertical: 8,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  texts: { flex: 1 },
});
