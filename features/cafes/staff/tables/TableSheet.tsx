/*
 * Edits or deletes one cafe table from a bottom-level form shown in a sheet. The values are filled
 * from the staff tables query by table id, checked when Save is pressed, and converted back to a
 * record before they are sent. Deleting is a separate action with its own confirmation. Both
 * actions share the query keys to invalidate and the failure message, and both close the sheet
 * once they succeed.
 */
import { isUnclearNumber, readWholeNumber } from "core/language/readWholeNumber";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { type Form, FormField, useFault } from "core/ui/FormField";
import { IconButton } from "core/ui/IconButton";
import { Sheet } from "core/ui/Sheet";
import { showFailure } from "core/ui/showFailure";
import { ReadState } from "core/ui/states";
import { useTheme } from "core/ui/useTheme";
import Trash2 from "lucide-react-native/icons/trash-2";
import { StyleSheet, View } from "react-native";
import type { CafeTable } from "../../cafeRecords";
import { cafeService } from "../../cafeService";
import { cafesKeys } from "../../cafesQueries";
import { staffTablesQuery } from "../staffQueries";

interface Props {
  cafeId: number;
  table: CafeTable;
  onClose: () => void;
}

/**
 * What the fields edit. Seats stay text here because a text field can be empty or half typed; they
 * become a number only in `write`.
 */
interface TableValues {
  number: string;
  name: string;
  seats: string;
}

export function TableSheet({ cafeId, table, onClose }: Props) {
  const { t } = useTranslation();
  const { inks } = useTheme();
  const userId = useUserId();
  const { id, number } = table;
  // One guest per line for the dialog. An empty list joins to an empty string, which `confirm`
  // below reads as "nobody is here".
  const guests = table.guests.join("\n");
  const { check, formOf } = useFault<TableValues>();

  const outcome = {
    invalidates: [cafesKeys.all(userId)],
    whileOpen: true,
    onFailure: (error: unknown) => showFailure(error, "cafe.staff.tables.saveError"),
  };
  const { values, change, save, query, isUnsaved } = useRecordForm({
    ...staffTablesQuery(userId, cafeId),
    // Looks the table up again in the query data, so the form starts from the cached record. The
    // `table` prop steps in when the list has no such id.
    fill: (tables) => {
      const { number, name, seats } = tables.find((other) => other.id === id) ?? table;
      return { number, name, seats: String(seats) };
    },
    // Number and name pass through unchanged. Seats that read as 0 or as nothing are saved as 2.
    write: ({ seats, ...words }) => ({ ...words, seats: readWholeNumber(seats) || 2 }),
    save: (table) => cafeService.updateTable(cafeId, id, table),
    onSaved: onClose,
    ...outcome,
  });
  const remove = useAction(() => cafeService.deleteTable(cafeId, id), {
    ...outcome,
    onSuccess: onClose,
    // With guests at the table it shows them and returns false, so nothing is deleted. Otherwise
    // the answer to the dialog decides.
    confirm: async () => {
      const title = t("cafe.staff.tables.deleteConfirmTitle");
      if (!guests) {
        const message = t("cafe.staff.tables.deleteConfirmDesc", { number });
        return dialog.confirm({ title, message, yes: t("common.delete"), danger: true });
      }
      await dialog.alert({ title, message: t("cafe.staff.tables.hasGuests", { guests }) });
      return false;
    },
  });
  // There are no values until the query has loaded, hence the empty text.
  const isUnclear = isUnclearNumber(values?.seats ?? "");
  // Passes a fault on the seats field, or undefined when the text is clear, along with the save to
  // run.
  const submit = () =>
    check(isUnclear ? { field: "seats", text: "common.wholeNumber" } : undefined, save.run);
  return (
    <Sheet
      title={t("cafe.staff.tables.editTitle")}
      onClose={onClose}
      isUnsaved={isUnsaved}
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
          <Button title={t("common.save")} onPress={submit} busy={save.isRunning} style={styles.save} />
        </View>
      }
    >
      {values ? <TableFields form={formOf(values, change)} /> : <ReadState query={query} />}
    </Sheet>
  );
}

function TableFields({ form }: { form: Form<TableValues> }) {
  const { t } = useTranslation();
  return (
    <>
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
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  save: { flex: 1 },
});
