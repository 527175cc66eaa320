/*
 * Lets staff arrange a cafe's tables on a floor plan and open one to edit it. Tiles report a new
 * place, useFloorPlan collects these moves, and the bar at the bottom saves or drops them
 * together. Opening a tile only stores its id, from which the table for the sheet is found. Adding
 * a table is a separate action in the header and doesn't go through the save bar.
 */
import { useTranslation } from "core/language/useTranslation";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { Header } from "core/ui/Header";
import { IconButton } from "core/ui/IconButton";
import { Screen } from "core/ui/Screen";
import { ReadState } from "core/ui/states";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import CirclePlus from "lucide-react-native/icons/circle-plus";
import { useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import type { StaffParams } from "../../routes";
import { FloorGrid } from "./FloorGrid";
import { TableSheet } from "./TableSheet";
import { TableTile } from "./TableTile";
import { useFloorPlan } from "./useFloorPlan";

/** Editor of the floor plan. */
export default function StaffTableEditorScreen({ cafeId }: StaffParams) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
  const { width, height } = useWindowDimensions();
  // Takes off the floor's margin of 16 on both sides and uses 60% of the window's height, so a
  // window of 390 by 800 gives 358 by 480. The same object sizes the view and goes to the tiles,
  // so both work with one size. If the margin in the styles changes, the 32 has to change with it.
  const floor = { width: width - 32, height: height * 0.6 };
  const { query, tables, isUnsaved, move, forget, add, save } = useFloorPlan(cafeId);
  const [editedId, setEditedId] = useState<number>();
  // Looked up on each render instead of being stored, so the sheet gets the current table. If the
  // table is no longer in the list, this is undefined and the sheet goes away.
  const edited = tables?.find(({ id }) => id === editedId);
  // Missing until the tables are loaded, like the count in the header.
  const addButton = tables && (
    <IconButton
      icon={CirclePlus}
      label={t("cafe.staff.tables.add")}
      onPress={add.run}
      busy={add.isRunning}
      color={inks.accent}
      size={26}
    />
  );
  const header = (
    <Header
      title={t("cafe.staff.tables.title")}
      detail={tables && t("cafe.staff.tables.count", { count: tables.length })}
      actions={addButton}
    />
  );
  // Exists only while there are unsaved moves, so there is nothing to press when the plan is
  // unchanged.
  const saveBar = isUnsaved ? (
    <ButtonRow>
      <Button kind="secondary" title={t("common.cancel")} onPress={forget} />
      <Button
        title={t("cafe.staff.tables.save")}
        onPress={save.run}
        busy={save.isRunning}
        style={styles.save}
      />
    </ButtonRow>
  ) : null;
  // The grid comes before the tiles, so the tables are drawn over its lines.
  return (
    <Screen header={header} footer={saveBar}>
      {tables ? (
        <>
          <View style={[styles.hint, { backgroundColor: colors.accentSoft }]}>
            <Text kind="label" tone="accent" align="center">
              {t("cafe.staff.tables.instruction")}
            </Text>
          </View>
          <View
            style={[
              styles.floor,
              floor,
              { backgroundColor: colors.surfaceElevated, borderColor: colors.border },
            ]}
          >
            <FloorGrid />
            {tables.map((table) => (
              <TableTile
                key={table.id}
                table={table}
                floor={floor}
                onMove={(place) => move({ [table.id]: place })}
                onOpen={() => setEditedId(table.id)}
              />
            ))}
          </View>
        </>
      ) : (
        <ReadState query={query} failedText={t("cafe.staff.tables.loadError")} />
      )}
      {edited ? <TableSheet cafeId={cafeId} table={edited} onClose={() => setEditedId(undefined)} /> : null}
    </Screen>
  );
}

const styles = StyleSheet.create({
  hint: { paddingHorizontal: 16, paddingVertical: 10 },
  floor: {
    margin: 16,
    borderRadius: 18,
    borderWidth: StyleSheet.hairlineWidth,
    overflow: "hidden",
  },
  save: { flex: 2 },
});
