import { useTranslation } from "core/language/useTranslation";
import { open } from "core/navigation/open";
import { dialog } from "core/ui/dialog";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import Eye from "lucide-react-native/icons/eye";
import EyeOff from "lucide-react-native/icons/eye-off";
import Pencil from "lucide-react-native/icons/pencil";
import Trash from "lucide-react-native/icons/trash-2";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import type { BookableService } from "../../serviceRecords";
import { servicesService } from "../../servicesService";
import { useServicesAction } from "../../useServicesAction";

/** Change, look at, show or hide, and delete: four buttons of one width. */
export function ServiceActions({ service }: { service: BookableService }) {
  const { t } = useTranslation();
  const { colors, inks } = useTheme();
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
    <View style={styles.row}>
      <Square
        icon={Pencil}
        label={t("portal.createService.header.editTitle")}
        onPress={() => open("CreateService", { serviceId })}
      />
      <Square
        icon={Eye}
        label={t("portal.myServices.view")}
        onPress={() => open("ServiceDetail", { serviceId })}
      />
      <Square
        icon={isActive ? EyeOff : Eye}
        color={isActive ? inks.warning : inks.success}
        ground={isActive ? colors.accentSoft : undefined}
        label={t(isActive ? "portal.myServices.pause" : "portal.myServices.publish")}
        onPress={toggle.run}
        disabled={isBusy}
        busy={toggle.isRunning}
      />
      <Square
        icon={Trash}
        color={inks.danger}
        label={t("portal.myServices.delete.confirm")}
        onPress={remove.run}
        disabled={isBusy}
        busy={remove.isRunning}
      />
    </View>
  );
}

interface SquareProps {
  icon: LucideIcon;
  label: string;
  onPress: () => void;
  color?: string;
  ground?: string;
  disabled?: boolean;
  busy?: boolean;
}

function Square({ icon: Icon, label, onPress, color, ground, disabled, busy }: SquareProps) {
  const { colors } = useTheme();
  const ink = color ?? colors.textPrimary;
  return (
    <Touchable
      label={label}
      onPress={onPress}
      disabled={disabled}
      busy={busy}
      style={[styles.square, { backgroundColor: ground ?? colors.surface, borderColor: colors.border }]}
    >
      {busy ? <ActivityIndicator size="small" color={ink} /> : <Icon size={20} color={ink} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 10 },
  square: {
    flex: 1,
    height: 46,
    borderRadius: 14,
    borderWidth: 1,
    alignItems: "center",
    justifyContent: "center",
  },
});
