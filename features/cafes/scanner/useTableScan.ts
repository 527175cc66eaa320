import { NavigationContext } from "@react-navigation/native";
import { failureText } from "core/api/failure";
import { getTranslation } from "core/language/useTranslation";
import { useClose } from "core/navigation/useClose";
import { useReplace } from "core/navigation/useReplace";
import { dialog } from "core/ui/dialog";
import { useContext, useRef, useState } from "react";
import type { CafeScanResult } from "../cafeRecords";
import { cafeService } from "../cafeService";
import { useCart } from "../cart/CafeCartProvider";
import { readTableCode } from "./readTableCode";
import { warnOfReservation } from "./warnOfReservation";

/** Minimum time between two scans, since the camera reports a code many times a second. */
const shortestPause = 1500;

interface TableScan {
  /** True while a code is being looked up or a dialog about it is open. */
  isHeld: boolean;
  onCode: (text: string) => void;
}

/** Seats the guest at the scanned table, then returns to the cart or opens the cafe's menu. */
export function useTableScan(opensMenu: boolean): TableScan {
  const { cart, setTableInfo } = useCart();
  const screen = useContext(NavigationContext);
  const close = useClose();
  const replace = useReplace();
  const [isHeld, setHeld] = useState(false);
  const lastAt = useRef(0);
  // False if the guest has left the screen meanwhile.
  const isWanted = () => screen?.isFocused() ?? true;

  const finish = ({ cafeId, tableId, tableNumber }: CafeScanResult) => {
    if (opensMenu || cart?.cafeId !== cafeId)
      return void replace("CafeDetail", { cafeId, tableId, tableNumber });
    setTableInfo(tableId, tableNumber);
    close();
  };

  const onCode = async (text: string) => {
    const now = Date.now();
    if (now - lastAt.current < shortestPause) return;
    lastAt.current = now;
    if (isHeld) return;
    setHeld(true);
    const outcome = await findTable(readTableCode(text), isWanted);
    if (!isWanted() || outcome === "again") setHeld(false);
    else if (outcome === "close") close();
    else finish(outcome);
  };

  return { isHeld, onCode };
}

/** Looks up a code. On failure, asks the guest whether to scan again. */
async function findTable(code: string, isWanted: () => boolean): Promise<CafeScanResult | "again" | "close"> {
  const { t } = getTranslation();
  try {
    const table = await cafeService.scanQRCode(code);
    if (isWanted()) await warnOfReservation(table);
    return table;
  } catch (error) {
    if (!isWanted()) return "again";
    const wantsMore = await dialog.confirm({
      title: t("cafe.qr.scanError"),
      message: failureText(error, t, t("cafe.qr.invalidQR")),
      yes: t("cafe.qr.repeat"),
      no: t("cafe.qr.close"),
    });
    return wantsMore ? "again" : "close";
  }
}
