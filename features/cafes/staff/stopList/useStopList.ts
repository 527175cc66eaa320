/*
 * Connects the staff menu to a form whose values are the availability of dishes by id. Switches
 * collect in the form until save sends them, and the screen gets the menu with those values laid
 * over it.
 */
import { useTranslation } from "core/language/useTranslation";
import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { cafeService } from "../../cafeService";
import { cafesKeys } from "../../cafesQueries";
import { findAvailable, setAvailable } from "../available";
import { staffMenuQuery } from "../staffQueries";

/** Collects changes of availability and saves them together. */
export function useStopList(cafeId: number) {
  const { t } = useTranslation();
  const userId = useUserId();
  const { values, ...form } = useRecordForm({
    ...staffMenuQuery(userId, cafeId),
    fill: findAvailable,
    write: (available) => available,
    save: async (_, changes) => {
      // One request carries a single state for many ids, so the changes are split and sent in
      // turn, sold-out dishes first. For { 11: false, 12: true, 21: false } it sends [11, 21],
      // then [12]. If the first request fails, the second isn't sent.
      for (const isAvailable of [false, true]) {
        // Object keys are strings, so the ids are turned back into numbers.
        const dishes = Object.keys(changes).map(Number);
        const switched = dishes.filter((id) => changes[id] === isAvailable);
        if (switched.length > 0) await cafeService.updateStopList(cafeId, switched, isAvailable);
      }
    },
    invalidates: [cafesKeys.all(userId)],
    onSaved: () =>
      void dialog.alert({ title: t("common.success"), message: t("cafe.staff.stopList.saveSuccess") }),
    onFailure: (error) => showFailure(error, "cafe.staff.stopList.saveError"),
  });
  const { data } = form.query;
  /** The menu with unsaved changes. */
  const menu = data && values && setAvailable(data, values);
  return { ...form, menu };
}
