/*
 * Edits the labels of one circle in a sheet. The form is filled from the list of the user's own
 * circles, with titles in place of the stored tradition and category. Saving sends the trimmed,
 * non-empty changes and hands the returned circle to the parent, which keeps the list; a failure
 * shows a message.
 */
import { useTranslation } from "core/language/useTranslation";
import { CityFormField } from "core/location/CityFormField";
import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { FormField } from "core/ui/FormField";
import { Sheet } from "core/ui/Sheet";
import { showProblem } from "core/ui/showProblem";
import { ReadState } from "core/ui/states";
import { useOptionTitle } from "features/account";
import { useCategoryTitle } from "../categories";
import type { VideoCircle } from "../circleRecords";
import { circlesKeys, ownCirclesQuery } from "../circlesQueries";
import { type CirclePatch, videoCirclesService } from "../videoCirclesService";

interface Props {
  circle: VideoCircle;
  onSaved: (circle: VideoCircle) => void;
  onClose: () => void;
}

/** Form for a circle's city, tradition and category. Empty fields are left unchanged. */
export function EditCircleSheet({ circle, onSaved, onClose }: Props) {
  const { t } = useTranslation();
  const userId = useUserId();
  const titleOf = useCategoryTitle();
  const traditionOf = useOptionTitle();
  const { values, change, save, query, isUnsaved } = useRecordForm({
    ...ownCirclesQuery(userId),
    fill: (circles) => {
      // The entry in the list wins over the `circle` prop, which may be older; the prop steps in
      // when the list doesn't hold that id.
      const { city, matha, category } = circles.find(({ id }) => id === circle.id) ?? circle;
      return { city, matha: traditionOf(matha), category: titleOf(category) };
    },
    write: (labels) => labels,
    // `onSaved` in here is the prop, called with the server's answer once the update has
    // succeeded; the `onSaved` option below closes the sheet.
    save: async (_, changes) =>
      onSaved(await videoCirclesService.updateCircle(circle.id, writePatch(changes))),
    invalidates: [circlesKeys.feeds(userId)],
    whileOpen: true,
    onSaved: onClose,
    onFailure: () => void showProblem(t("videoCircles.failedUpdate")),
  });
  // Stays undefined until there are values, and the sheet then shows the state of the read instead
  // of fields.
  const form = values && { values, change };
  return (
    <Sheet
      title={t("videoCircles.editTitle")}
      onClose={onClose}
      isUnsaved={isUnsaved}
      isSending={save.isRunning}
      footer={
        <ButtonRow>
          <Button kind="secondary" title={t("common.cancel")} disabled={save.isRunning} onPress={onClose} />
          <Button title={t("common.save")} busy={save.isRunning} onPress={save.run} />
        </ButtonRow>
      }
    >
      {form ? (
        <>
          <CityFormField form={form} label={t("registration.city")} maxLength={100} />
          <FormField form={form} name="matha" label={t("dating.madh")} maxLength={100} />
          <FormField form={form} name="category" label={t("ads.create.category")} maxLength={100} />
        </>
      ) : (
        <ReadState query={query} />
      )}
    </Sheet>
  );
}

/**
 * Drops blank labels and trims the rest: `{ city: " Riga ", matha: "" }` becomes `{ city: "Riga"
 * }`, so an emptied field can't erase a stored value.
 */
const writePatch = (labels: CirclePatch): CirclePatch =>
  Object.fromEntries(
    Object.entries(labels).flatMap(([name, text]) => (text?.trim() ? [[name, text.trim()]] : [])),
  );
