import { useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { useUnsavedWords } from "core/navigation/useUnsavedWords";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { useState } from "react";
import type { CafeTable } from "../../cafeRecords";
import { cafeService } from "../../cafeService";
import { cafesKeys } from "../../cafesQueries";
import { staffTablesQuery } from "../staffQueries";
import { findNextNumber, type Place } from "./floorPlan";

type Places = Partial<Record<number, Place>>;

const failed = { onFailure: (error: unknown) => showFailure(error, "cafe.staff.tables.saveError") };

/** Tables are moved here first, and saved together; a new one is there at once. */
export function useFloorPlan(cafeId: number) {
  const { t } = useTranslation();
  const userId = useUserId();
  const cache = useQueryClient();
  const query = useRead(staffTablesQuery(userId, cafeId));
  const [moved, setMoved] = useState<Places>({});
  const isMoved = Object.keys(moved).length > 0;

  const stored = query.data;
  const tables = stored && putTables(stored, moved);
  const keep = (change: (tables: CafeTable[]) => CafeTable[]) =>
    cache.setQueryData(staffTablesQuery(userId, cafeId).queryKey, (now) => now && change(now));

  const add = useAction(
    () => {
      const number = findNextNumber(stored ?? []);
      const name = t("cafe.detail.tableInfo", { tableNumber: number });
      return cafeService.createTable(cafeId, { number, name, seats: 2, posX: 50, posY: 50, isActive: true });
    },
    {
      ...failed,
      onSuccess: (table) => keep((now) => [...now.filter(({ id }) => id !== table.id), table]),
      invalidates: [cafesKeys.all(userId)],
    },
  );
  const save = useAction(
    async () => {
      const places = (tables ?? []).map(({ id, posX, posY }) => ({
        id,
        posX: Math.round(posX),
        posY: Math.round(posY),
      }));
      await cafeService.updateFloorLayout(cafeId, places);
      return moved;
    },
    {
      ...failed,
      onSuccess: (sent) => {
        keep((now) => putTables(now, sent));
        setMoved((now) => dropSent(now, sent));
        void dialog.alert({ title: t("common.success"), message: t("cafe.staff.tables.saveSuccess") });
      },
      invalidates: [cafesKeys.all(userId)],
    },
  );
  useUnsavedWords(isMoved, save.isRunning);
  return {
    query,
    tables,
    isMoved,
    move: (id: number, place: Place) => setMoved((now) => ({ ...now, [id]: place })),
    forget: () => setMoved({}),
    add,
    save,
  };
}

const putTables = (tables: CafeTable[], places: Places): CafeTable[] =>
  tables.map((table) => ({ ...table, ...places[table.id] }));

/** What was moved on while the rest was on its way waits for the next time. */
const dropSent = (places: Places, sent: Places): Places =>
  Object.fromEntries(Object.entries(places).filter(([id, place]) => sent[Number(id)] !== place));
