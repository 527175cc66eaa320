/*
 * Form for a stay, where the presence of `shelterId` decides between creating and editing.
 * `useRecordForm` loads the starting values, holds the changes and saves them, with the functions
 * from `stayValues` converting between record, form and request. Submitting goes through `check`,
 * which gets the result of `findStayFault` together with the save.
 */
import { useTranslation } from "core/language/useTranslation";
import { useClose } from "core/navigation/useClose";
import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { useFault } from "core/ui/FormField";
import { Screen } from "core/ui/Screen";
import { showFailure } from "core/ui/showFailure";
import { ReadState } from "core/ui/states";
import { storePhoto } from "../storePhoto";
import { travelKeys } from "../travelQueries";
import { yatraService } from "../yatraService";
import { StayFields } from "./StayFields";
import { emptyStay, fillStay, findStayFault, type StayValues, writeStay } from "./stayValues";

/** Creates a stay, or edits the one with the given id. */
export default function CreateShelterScreen({ shelterId }: { shelterId?: number }) {
  const { t } = useTranslation();
  const userId = useUserId();
  const close = useClose();
  const { check, formOf } = useFault<StayValues>();
  const { values, change, save, query } = useRecordForm({
    queryKey: [...travelKeys.shelters(userId), "form", shelterId],
    // A new stay needs no request and starts from `emptyStay`. Since the query already returns
    // form values, `fill` passes them on unchanged.
    queryFn: async () => (shelterId ? fillStay(await yatraService.readShelter(shelterId)) : emptyStay),
    fill: (stay: StayValues) => stay,
    write: writeStay,
    pictures: { photos: (photo) => storePhoto(photo, "shelter") },
    save: (stay) =>
      shelterId ? yatraService.updateShelter(shelterId, stay) : yatraService.createShelter(stay),
    isNew: !shelterId,
    invalidates: [travelKeys.shelters(userId)],
    whileOpen: true,
    // The dialog is awaited, so the screen closes after the user has dismissed the message and not
    // underneath it.
    onSaved: async () => {
      const message = t(shelterId ? "travel.stayForm.updated" : "travel.stayForm.added");
      await dialog.alert({ title: t("common.success"), message });
      close();
    },
    onFailure: (error) => showFailure(error, "travel.stayForm.saveFailed"),
  });
  const title = t(shelterId ? "travel.stayForm.editTitle" : "portal.appNavigation.addStay");
  // Until there are values there is no form to draw, so `ReadState` shows the state of the loading
  // query. All hooks have run by this point, which keeps their order the same on every render.
  if (!values)
    return (
      <Screen title={title}>
        <ReadState query={query} failedText={t("travel.stayForm.failed")} />
      </Screen>
    );

  // The last argument is true while a new stay is being saved, and stays false during the saving
  // of an edit.
  const form = formOf(values, change, !shelterId && save.isRunning);
  const submit = () => check(findStayFault(values), save.run);
  return (
    <Screen title={title} scroll>
      <StayFields form={form} />
      <Button
        title={t(shelterId ? "travel.stayForm.save" : "travel.stayForm.create")}
        onPress={submit}
        busy={save.isRunning}
      />
    </Screen>
  );
}
