/*
 * Takes a service id from a press to its screen. The layout decides first whether the service is
 * visible; only then is the id resolved to a launch, which opens the assistant or navigates.
 */
import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { dialog } from "core/ui/dialog";
import { openAssistant } from "features/chat";
import { resolveServiceLaunch } from "../launch/serviceLaunch";
import { usePortalLayout } from "../layout/PortalLayoutProvider";

/** Returns a function that opens a service, or explains why it is closed. */
export function useServicePress(): (serviceId: string) => void {
  const { t } = useTranslation();
  const { isServiceVisible, getServiceMaintenanceMessage } = usePortalLayout();
  return (serviceId) => {
    if (!isServiceVisible(serviceId)) {
      const message = getServiceMaintenanceMessage(serviceId);
      void dialog.alert({
        title: t("portal.serviceHidden.title"),
        message: message || t("portal.serviceHidden.message"),
      });
      return;
    }
    const launch = resolveServiceLaunch(serviceId);
    // An "unsupported" launch matches neither branch, so the press does nothing.
    if (launch.kind === "assistant_chat") openAssistant();
    else if (launch.kind === "navigate") open(launch.screen, launch.params);
  };
}
