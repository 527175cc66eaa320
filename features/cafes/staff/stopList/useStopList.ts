import { useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { useUnsavedWords } from "core/navigation/useUnsavedWords";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { showFailure } from "core/ui/showFailure";
import { useState } from "react";
import { cafeService } from "../../cafeService";
import { cafesKeys } from "../../cafesQueries";
import { type Decisions, setAvailable } from "../setAvailable";
import { staffMenuQuery } from "../staffQueries";
import { dropSent, findSwitched } from "./stopList";

/** Dishes are switched here first, and all go out together. */
export function useStopList(cafeId: number) {
  const { t } = useTranslation();
  const userId = useUserId();
  const cache = useQueryClient();
  const query = useRead(staffMenuQuery(userId, cafeId));
  const [decisions, setDecisions] = useState<Decisions>({});
  const count = Object.keys(decisions).length;

  const send = async () => {
    const { stopped, offered } = findSwitched(query.data ?? [], decisions);
    if (stopped.length > 0) await cafeService.updateStopList(cafeId, stopped, false);
    if (offered.length > 0) await cafeService.updateStopList(cafeId, offered, true);
    return decisions;
  };
  const save = useAction(send, {
    invalidates: [cafesKeys.all(userId)],
    onSuccess: (sent) => {
      cache.setQueryData(staffMenuQuery(userId, cafeId).queryKey, (menu) => menu && setAvailable(menu, sent));
      setDecisions((now) => dropSent(now, sent));
      void dialog.alert({ title: t("common.success"), message: t("cafe.staff.stopList.saveSuccess") });
    },
    onFailure: (error) => showFailure(error, "cafe.staff.stopList.saveError"),
  });
  useUnsavedWords(count > 0, save.isRunning);
  return {
    query,
    /** The menu as it will be. */
    menu: query.data && setAvailable(query.data, decisions),
    decisions,
    count,
    decide: (dishId: number, isAvailable: boolean) =>
      setDecisions((now) => ({ ...now, [dishId]: isAvailable })),
    forget: () => setDecisions({}),
    save,
  };
}
