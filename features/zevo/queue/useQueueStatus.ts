/*
 * Translates a queue status, or returns it unchanged if there is no translation.
 */
import { useTranslation } from "core/language/useTranslation";

export function useQueueStatus(): (status: string) => string {
  const { find } = useTranslation();
  return (status) => find(`portal.zevo.queue.statuses.${status}`) ?? status;
}
