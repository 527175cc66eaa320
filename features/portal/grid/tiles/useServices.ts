import { useTranslation } from "core/language/useTranslation";
import { findService, type PortalServiceIcon, type PortalServiceId } from "../../layout/services";

/** A service under its name in the person's language. */
export interface NamedService {
  id: PortalServiceId;
  label: string;
  icon: PortalServiceIcon;
  color: string;
}

/** Finds services by their ids. Nothing for one that the portal doesn't know, whose tile is not drawn. */
export function useServices(): (serviceId: string) => NamedService | undefined {
  const { t } = useTranslation();
  return (serviceId) => {
    const service = findService(serviceId);
    return service && { ...service, label: t(`portal.serviceLabels.${service.id}`) };
  };
}
