import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { FormField } from "core/ui/FormField";
import { IconButton } from "core/ui/IconButton";
import { Sheet } from "core/ui/Sheet";
import { showFailure } from "core/ui/showFailure";
import { useTheme } from "core/ui/useTheme";
import Trash2 from "lucide-react-native/icons/trash-2";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { CafeTable } from "../../cafeRecords";
import { cafeService } from "../../cafeService";
import { cafesKeys } from "../../cafesQueries";

interface Props {
  cafeId: number;
  table: CafeTable;
  onClose: () => void;
}

export function TableSheet({ cafeId, table, onClose }: Props) {
  const { t } = useTranslation();
  const { inks } = useTheme();
  const userId = useUserId();
  const { id, number, name } = table;
  const [stored] = useState({ number, name, seats: String(table.seats) });
  const [values, setValues] = useState(stored);
  const change = (changes: Partial<typeof values>) => setValues((now) => ({ ...now, ...changes }));
  const form = { values, change };

  const outcome = {
    invalidates: [cafesKeys.all(userId)],
    whileOpen: true,
    onSuccess: onClose,
    onFailure: (error: unknown) => showFailure(error, "cafe.staff.tables.saveError"),
  };
  const save = useAction(
    () => cafeService.updateTable(cafeId, id, { ...values, seats: Number.parseInt(values.seats, 10) || 2 }),
    outcome,
  );
  const remove = useAction(() => cafeService.deleteTable(cafeId, id), {
    ...outcome,
    confirm: () =>
      dialog.confirm({
        title: t("cafe.staff.tables.deleteConfirmTitle"),
        message: t("cafe.staff.tables.deleteConfirmDesc", { number }),
        yes: t("common.delete"),
        danger: true,
      }),
  });
  return (
    <Sheet
      title={t("cafe.staff.tables.editTitle")}
      onClose={onClose}
      isUnsaved={values !== stored}
      isSending={save.isRunning}
      footer={
        <View style={styles.row}>
          <IconButton
            filled
            icon={Trash2}
            label={t("common.delete")}
            onPress={remove.run}
            busy={remove.isRunning}
            color={inks.danger}
          />
          <Button title={t("common.save")} onPress={save.run} busy={save.isRunning} style={styles.save} />
        </View>
      }
    >
      <FormField
        form={form}
        name="number"
        label={t("cafe.staff.tables.number")}
        keyboardType="number-pad"
        maxLength={20}
      />
      <FormField
        form={form}
        name="name"
        label={t("cafe.staff.tables.name")}
        placeholder={t("cafe.staff.tables.namePlaceholder")}
        maxLength={100}
      />
      <FormField
        form={form}
        name="seats"
        label={t("cafe.staff.tables.seats")}
        keyboardType="number-pad"
        maxLength={3}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  save: { flex: 1 },
});
