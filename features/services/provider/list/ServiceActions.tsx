import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { Button } from "core/ui/Button";
import { ButtonRow } from "core/ui/ButtonRow";
import { dialog } from "core/ui/dialog";
import { IconButton } from "core/ui/IconButton";
import { useTheme } from "core/ui/useTheme";
import Eye from "lucide-react-native/icons/eye";
import EyeOff from "lucide-react-native/icons/eye-off";
import Pencil from "lucide-react-native/icons/pencil";
import Send from "lucide-react-native/icons/send";
import Trash from "lucide-react-native/icons/trash-2";
import { StyleSheet, View } from "react-native";
import type { BookableService } from "../../serviceRecords";
import { servicesService } from "../../servicesService";
import { useServicesAction } from "../../useServicesAction";

/** Edit, view, show or hide, and delete. */
export function ServiceActions({ service }: { service: BookableService }) {
  const { t } = useTranslation();
  const { inks } = useTheme();
  const { id: serviceId, title, status } = service;
  const isActive = status === "active";
  const toggle = useServicesAction(
    () => (isActive ? servicesService.pauseService(serviceId) : servicesService.publishService(serviceId)),
    {
      done: isActive ? "portal.myServices.alerts.paused" : "portal.myServices.alerts.published",
      failed: "portal.myServices.alerts.statusChangeError",
    },
  );
  const remove = useServicesAction(() => servicesService.deleteService(serviceId), {
    confirm: () =>
      dialog.confirm({
        title: t("portal.myServices.delete.title"),
        message: t("portal.myServices.delete.message", { title }),
        yes: t("portal.myServices.delete.confirm"),
        danger: true,
      }),
    done: "portal.myServices.alerts.deleted",
    failed: "portal.myServices.alerts.deleteError",
  });
  const isBusy = toggle.isRunning || remove.isRunning;
  return (
    <View style={styles.rows}>
      <ButtonRow>
        <Button
          kind="secondary"
          icon={Pencil}
          title={t("portal.serviceDetail.edit")}
          onPress={() => open("CreateService", { serviceId })}
        />
        <Button
          kind="secondary"
          icon={Eye}
          title={t("portal.myServices.view")}
          onPress={() => open("ServiceDetail", { serviceId })}
        />
      </ButtonRow>
      <View style={styles.row}>
        <Button
          kind="secondary"
          icon={isActive ? EyeOff : Send}
          tone={isActive ? undefined : "success"}
          title={t(isActive ? "portal.myServices.pause" : "portal.myServices.publish")}
          onPress={toggle.run}
          disabled={isBusy}
          busy={toggle.isRunning}
          style={styles.wide}
        />
        <IconButton
          filled
          icon={Trash}
          color={inks.danger}
          label={t("portal.myServices.delete.confirm")}
          onPress={remove.run}
          disabled={isBusy}
          busy={remove.isRunning}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 10 },
  row: { flexDirection: "row", alignItems: "center", gap: 10 },
  wide: { flex: 1 },
});
