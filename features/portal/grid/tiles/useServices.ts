import { useTranslation } from "core/language/useTranslation";
import { findService, type PortalService } from "../../layout/services";

/** A service with its translated name. */
export type NamedService = PortalService & { label: string };

/** Returns a lookup by id. Unknown services are undefined and get no tile. */
export function useServices(): (serviceId: string) => NamedService | undefined {
  const { t } = useTranslation();
  return (serviceId) => {
    const service = findService(serviceId);
    return service && { ...service, label: t(`portal.serviceLabels.${service.id}`) };
  };
}
