/*
 * Holds the state behind the floor plan editor. Stored tables come from the staff tables query,
 * while moved places live in a form keyed by table id and are laid over them for display. Saving
 * sends the places in one request; adding a table creates it on the server and puts the result
 * into the same cached list.
 */
import { useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useRecordForm } from "core/query/useRecordForm";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import type { CafeTable } from "../../cafeRecords";
import { cafeService } from "../../cafeService";
import { cafesKeys } from "../../cafesQueries";
import { staffTablesQuery } from "../staffQueries";
import { findNextNumber, findPlaces, listPlaces, roundPlaces } from "./floorPlan";

const onFailure = (error: unknown) => showFailure(error, "cafe.staff.tables.saveError");

/** Collects moved tables and saves them together. New tables are saved at once. */
export function useFloorPlan(cafeId: number) {
  const { t } = useTranslation();
  const userId = useUserId();
  const cache = useQueryClient();
  const tablesQuery = staffTablesQuery(userId, cafeId);
  const invalidates = [cafesKeys.all(userId)];
  const { values, change, ...form } = useRecordForm({
    ...tablesQuery,
    fill: findPlaces,
    write: roundPlaces,
    // The keys of `places` are strings at run time, so `listPlaces` turns them back into numeric
    // ids.
    save: (places) => cafeService.updateFloorLayout(cafeId, listPlaces(places)),
    invalidates,
    onSaved: () =>
      void dialog.alert({ title: t("common.success"), message: t("cafe.staff.tables.saveSuccess") }),
    onFailure,
  });
  const stored = form.query.data ?? [];

  const add = useAction(
    () => {
      const number = findNextNumber(stored);
      const name = t("cafe.table", { number });
      return cafeService.createTable(cafeId, { number, name, seats: 2, posX: 50, posY: 50, isActive: true });
    },
    {
      // Shows the new table without waiting for a refetch. Filtering by id first prevents a
      // duplicate if the list already contains it.
      onSuccess: (table) =>
        cache.setQueryData<CafeTable[]>(tablesQuery.queryKey, (now = []) => [
          ...now.filter(({ id }) => id !== table.id),
          table,
        ]),
      invalidates,
      onFailure,
    },
  );
  // `tables` stays undefined until the form has values. A table without an entry there keeps its
  // stored place, since spreading undefined adds nothing.
  return {
    ...form,
    tables: values && stored.map((table) => ({ ...table, ...values[table.id] })),
    move: change,
    add,
  };
}
