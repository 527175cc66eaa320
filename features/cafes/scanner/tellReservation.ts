/*
 * Shows the reservation time in the current language and waits for the alert; without `reservedAt`
 * it returns at once. `getTranslation` is no hook, so this can run outside a component.
 */
import { getFormat } from "core/language/formats";
import { getTranslation } from "core/language/useTranslation";
import { dialog } from "core/ui/dialog";
import type { CafeScanResult } from "../cafeRecords";

/** Others may come soon to the table whose code was read. */
export async function tellReservation({ reservedAt }: CafeScanResult): Promise<void> {
  if (!reservedAt) return;
  const { t, language } = getTranslation();
  const time = getFormat(language).time(reservedAt);
  const message = t("cafe.qr.tableReservedMessage", { time });
  await dialog.alert({ title: t("cafe.qr.tableReservedTitle"), message });
}
