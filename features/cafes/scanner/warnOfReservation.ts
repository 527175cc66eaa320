/*
 * Formats `reservedAt` for the current language and resolves once the alert has, so a caller that
 * awaits it moves on afterwards. A table without a reservation causes no dialog and no delay.
 */
import { getFormat } from "core/language/formats";
import { getTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";
import type { CafeScanResult } from "../cafeRecords";

/** Warns the guest if the table is reserved soon. */
export async function warnOfReservation({ reservedAt }: CafeScanResult): Promise<void> {
  if (!reservedAt) return;
  const { t, language } = getTranslation();
  const time = getFormat(language).time(reservedAt);
  const message = t("cafe.qr.tableReservedMessage", { time });
  await dialog.alert({ title: t("cafe.qr.tableReservedTitle"), message });
}
