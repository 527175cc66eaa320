/*
 * Turns a broadcast's status into translated text: "ended" reads as completed, and a status
 * outside the table as inactive.
 */
import { useTranslation } from "core/language/useTranslation";

const names = {
  live: "live",
  scheduled: "scheduled",
  ended: "completed",
  cancelled: "cancelled",
} as const;

export function useLiveStatus(): (status: string) => string {
  const { t } = useTranslation();
  return (status) =>
    t(`portal.channelDetailsSadhu.live.status.${names[status as keyof typeof names] ?? "inactive"}`);
}
