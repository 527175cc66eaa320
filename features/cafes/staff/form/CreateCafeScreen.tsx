/*
 * One form serves both registration and editing, and the presence of cafeId decides which. The
 * query delivers form values, useRecordForm holds them, and the picture and field components edit
 * them through the shared form object. On submit the values are checked first, then written by
 * writeCafe and sent to create or update, after which the screen closes.
 */
import { useTranslation } from "core/language/useTranslation";
import { useClose } from "core/navigation/useClose";
import { useRecordForm } from "core/query/useRecordForm";
import { ProtectedScreen } from "core/session/ProtectedScreen";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { useFault } from "core/ui/FormField";
import { Screen } from "core/ui/Screen";
import { showFailure } from "core/ui/showFailure";
import { ReadState } from "core/ui/states";
import { cafeService } from "../../cafeService";
import { cafesKeys } from "../../cafesQueries";
import { readAsStaff } from "../staffQueries";
import { CafeFields } from "./CafeFields";
import { CafePictures } from "./CafePictures";
import { type CafeValues, emptyCafe, fillCafe, findCafeFault, pictures, writeCafe } from "./cafeValues";

/** Creates a cafe, or edits the one with the given id. */
export default function CreateCafeScreen({ cafeId }: { cafeId?: number }) {
  return (
    <ProtectedScreen>
      <CafeForm cafeId={cafeId} />
    </ProtectedScreen>
  );
}

function CafeForm({ cafeId }: { cafeId?: number }) {
  const { t } = useTranslation();
  const userId = useUserId();
  const close = useClose();
  const { check, formOf } = useFault<CafeValues>();
  const { values, change, save, query } = useRecordForm({
    queryKey: [...cafesKeys.all(userId), "form", cafeId],
    queryFn: async () => {
      // A new cafe needs no request and starts from the defaults.
      if (!cafeId) return emptyCafe;
      // The argument is evaluated first, so the cafe request is already under way when readAsStaff
      // receives its promise.
      return fillCafe(await readAsStaff(cafeId, cafeService.getCafe(cafeId)));
    },
    // The query already returns form values, so there is nothing left to convert. The cache entry
    // under this key therefore holds CafeValues and not a Cafe.
    fill: (cafe: CafeValues) => cafe,
    pictures,
    write: writeCafe,
    save: (cafe) => (cafeId ? cafeService.updateCafe(cafeId, cafe) : cafeService.createCafe(cafe)),
    isNew: !cafeId,
    invalidates: [cafesKeys.all(userId)],
    whileOpen: true,
    onSaved: close,
    onFailure: (error) => showFailure(error, "cafe.form.errorSave"),
  });
  const title = t(cafeId ? "cafe.form.editTitle" : "cafe.form.registerTitle");
  // Past this point the values are loaded, so an existing cafe is never shown as an empty form.
  if (!values)
    return (
      <Screen title={title}>
        <ReadState query={query} failedText={t("cafe.form.errorLoad")} />
      </Screen>
    );

  // The last argument is true while a new cafe is being created and stays false when an edit is
  // saved.
  const form = formOf(values, change, !cafeId && save.isRunning);
  const submit = () => check(findCafeFault(values), save.run);
  return (
    <Screen title={title} scroll>
      <CafePictures form={form} />
      <CafeFields form={form} />
      <Button
        title={t(cafeId ? "cafe.form.saveChanges" : "cafe.form.createBtn")}
        onPress={submit}
        busy={save.isRunning}
      />
    </Screen>
  );
}
