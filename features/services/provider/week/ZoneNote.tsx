/*
 * Compares the timezone that comes with the service's slots to the user's at the current time, and
 * renders nothing while the slots are loading or if there is no other zone to name.
 */
import { useFormat, useNow } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useSlots } from "../../servicesQueries";

/** Names the service's timezone if the user's own differs. */
export function ZoneNote({ serviceId }: { serviceId: number }) {
  const { t } = useTranslation();
  const { otherZone } = useFormat();
  const now = useNow();
  const { data } = useSlots(serviceId);
  const zone = data && otherZone(now, data.timezone);
  if (!zone) return null;
  return (
    <Text kind="caption" tone="secondary" align="center">
      {t("portal.serviceSchedule.clock", { zone })}
    </Text>
  );
}
