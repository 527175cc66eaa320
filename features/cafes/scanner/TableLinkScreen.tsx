/*
 * Looks up the table for `code` and then moves on to its cafe. `useRead` fetches the table, the
 * effect passes the result to `enter`, and a reservation warning comes before the change of
 * screen. Until then, `ReadState` shows the state of the query.
 */
import { useTranslation } from "core/language/useTranslation";
import { useReplace } from "core/navigation/useReplace";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { Screen } from "core/ui/Screen";
import { ReadState } from "core/ui/states";
import { useEffect, useEffectEvent } from "react";
import type { CafeScanResult } from "../cafeRecords";
import { cafeService } from "../cafeService";
import { cafesKeys } from "../cafesQueries";
import { warnOfReservation } from "./warnOfReservation";

/** Landing screen for table codes scanned with the phone's camera app. */
export default function TableLinkScreen({ code = "" }: { code?: string }) {
  const { t } = useTranslation();
  const replace = useReplace();
  // With `staleTime: 0` a cached answer counts as stale at once, so opening the same code again
  // asks for the table anew, including its reservation.
  const found = useRead({
    queryKey: [...cafesKeys.all(useUserId()), "code", code],
    queryFn: () => cafeService.scanQRCode(code),
    staleTime: 0,
  });
  const enter = useEffectEvent(async (table: CafeScanResult) => {
    await warnOfReservation(table);
    const { cafeId, tableId, tableNumber } = table;
    replace("CafeDetail", { cafeId, tableId, tableNumber });
  });
  // Runs when the data changes; `enter` is an effect event and so doesn't belong in the
  // dependencies.
  useEffect(() => {
    if (found.data) void enter(found.data);
  }, [found.data]);
  return (
    <Screen title={t("cafe.detail.title")}>
      <ReadState query={found} failedText={t("cafe.qr.scanError")} />
    </Screen>
  );
}
