/*
 * Runs the form that creates or edits a trip, where the presence of `yatraId` decides between the
 * two. The values start from the stored trip or from an empty one, pass through the shared form
 * hook, and are checked before saving. `writeTrip` converts them to a request, which updates the
 * trip or creates one. Afterwards an edit reports success and closes, while a new trip leads to a
 * question about publishing.
 */
import { useTranslation } from "core/language/useTranslation";
import { useClose } from "core/navigation/useClose";
import { useReplace } from "core/navigation/useReplace";
import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { dialog } from "core/ui/dialog";
import { useFault } from "core/ui/FormField";
import { Screen } from "core/ui/Screen";
import { showFailure } from "core/ui/showFailure";
import { ReadState } from "core/ui/states";
import { useRef } from "react";
import { storePhoto } from "../storePhoto";
import { travelKeys } from "../travelQueries";
import { yatraService } from "../yatraService";
import { RouteFields } from "./RouteFields";
import { TripFields } from "./TripFields";
import { emptyTrip, fillTrip, findTripFault, type TripValues, writeTrip } from "./tripValues";

/** Creates a trip, or edits the one with the given id. */
export default function CreateYatraScreen({ yatraId }: { yatraId?: number }) {
  const { t } = useTranslation();
  const userId = useUserId();
  const end = useEnding();
  // Carries the id of a created trip from `save` to `onSaved`. A ref is enough, since nothing on
  // screen depends on it.
  const savedId = useRef(yatraId);
  const { check, formOf } = useFault<TripValues>();
  // The query key contains the trip's id, so the forms of different trips and the empty form are
  // kept apart.
  const { values, change, save, query } = useRecordForm({
    queryKey: [...travelKeys.yatras(userId), "form", yatraId],
    queryFn: async () => (yatraId ? fillTrip(await yatraService.readYatra(yatraId)) : emptyTrip),
    fill: (trip: TripValues) => trip,
    pictures: { cover: (photo) => storePhoto(photo, "yatra") },
    write: writeTrip,
    save: async (trip) => {
      // An update leaves `savedId` alone. A creation has to store the new id here, because the
      // question about publishing needs it.
      if (yatraId) await yatraService.updateYatra(yatraId, trip);
      else savedId.current = (await yatraService.createYatra(trip)).id;
    },
    isNew: !yatraId,
    invalidates: [travelKeys.yatras(userId)],
    whileOpen: true,
    onSaved: () => void (yatraId ? end.changed() : end.created(savedId.current)),
    onFailure: (error) => showFailure(error, "travel.form.saveFailed"),
  });
  const title = t(yatraId ? "travel.form.editTitle" : "travel.form.createTitle");
  // The values are missing until the trip has been read, so the fields below can rely on them.
  if (!values)
    return (
      <Screen title={title}>
        <ReadState query={query} failedText={t("travel.form.failed")} />
      </Screen>
    );

  const form = formOf(values, change, !yatraId && save.isRunning);
  // `findTripFault` gives undefined for complete values. The fault and the save go to `check`
  // together, so the button doesn't start a save directly.
  const submit = () => check(findTripFault(values), save.run);
  return (
    <Screen title={title} scroll>
      <TripFields form={form} />
      <RouteFields form={form} />
      <Button
        title={t(yatraId ? "travel.form.save" : "travel.form.create")}
        onPress={submit}
        busy={save.isRunning}
      />
    </Screen>
  );
}

/** Offers to publish a new trip, which starts as a draft. */
function useEnding() {
  const { t } = useTranslation();
  const close = useClose();
  const replace = useReplace();
  return {
    async changed() {
      // Awaited, so that the form doesn't close before the alert is done.
      await dialog.alert({ title: t("common.success"), message: t("travel.form.updated") });
      close();
    },
    async created(yatraId?: number) {
      const isPublishing = await dialog.confirm({
        title: t("common.success"),
        message: t("travel.form.created"),
        yes: t("travel.form.toPublish"),
        no: t("travel.form.later"),
      });
      // The id is optional here, and without one the form simply closes, even after a yes.
      if (isPublishing && yatraId) replace("YatraPublish", { yatraId });
      else close();
    },
  };
}
