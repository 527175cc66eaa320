/*
 * Loads a cafe's full record into a form and saves the edited fields back. The form hook holds the
 * values and the changes, SettingsFields edits them, and the save button in the header runs the
 * update. Until there are values, the screen shows the state of the query instead of the fields.
 */
import { whole } from "core/api/records";
import { useTranslation } from "core/language/useTranslation";
import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { IconButton } from "core/ui/IconButton";
import { Screen } from "core/ui/Screen";
import { showFailure } from "core/ui/showFailure";
import { ReadState } from "core/ui/states";
import Save from "lucide-react-native/icons/save";
import { type Cafe, readCafe } from "../../cafeRecords";
import { cafeService } from "../../cafeService";
import { cafesKeys } from "../../cafesQueries";
import type { StaffParams } from "../../routes";
import { readAsStaff } from "../staffQueries";
import { SettingsFields } from "./SettingsFields";

/** Settings that change often: working hours, contacts and order types. */
export default function CafeSettingsScreen({ cafeId, cafeName }: StaffParams) {
  const { t } = useTranslation();
  const userId = useUserId();
  const { values, change, save, query } = useRecordForm({
    queryKey: [...cafesKeys.all(userId), "settings", cafeId],
    // Reading as staff makes the whole load fail when the order statistics are refused, so such a
    // user never gets to the fields.
    queryFn: () => readAsStaff(cafeId, cafeService.getWholeCafe(cafeId)),
    fill: readCafe,
    // The form edits the cafe in the same shape in which it's sent, so nothing is converted back.
    write: (cafe) => cafe,
    // All other fields go back as the server sent them, including those that the app doesn't know.
    save: (_, changes, record) => cafeService.updateCafe(cafeId, { ...whole<Cafe>(record), ...changes }),
    invalidates: [cafesKeys.all(userId)],
    // The void drops the dialog's result, so nothing here waits for it to be closed.
    onSaved: () => void dialog.alert({ title: t("common.success"), message: t("cafe.settings.saveSuccess") }),
    onFailure: (error) => showFailure(error, "cafe.settings.saveError"),
  });
  const title = t("cafe.dashboard.settings");
  const name = `${title} · ${cafeName}`;
  // The same title and name are passed here and below, so the heading stays the same once the
  // record arrives.
  if (!values)
    return (
      <Screen title={title} name={name}>
        <ReadState query={query} failedText={t("cafe.form.errorLoad")} />
      </Screen>
    );
  const saveButton = (
    <IconButton filled icon={Save} label={t("common.save")} onPress={save.run} busy={save.isRunning} />
  );
  return (
    <Screen title={title} name={name} actions={saveButton} scroll>
      <SettingsFields form={{ values, change }} />
    </Screen>
  );
}
