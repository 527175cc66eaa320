import { useTranslation } from "core/language/useTranslation";
import { Chip } from "core/ui/Chip";
import { dialog } from "core/ui/dialog";
import type { Form } from "core/ui/FormField";
import { Text } from "core/ui/Text";
import Plus from "lucide-react-native/icons/plus";
import { StyleSheet, View } from "react-native";
import { createTariff, mostTariffs, removeTariff, type ServiceValues, type TariffRow } from "./serviceValues";
import { TariffCard } from "./TariffCard";

/** The service's tariffs. */
export function TariffFields({ form: { values, change } }: { form: Form<ServiceValues> }) {
  const { t } = useTranslation();
  const { tariffs } = values;
  const add = () => {
    const name = t("portal.createService.tariffs.newTariffName", { index: tariffs.length + 1 });
    if (tariffs.length < mostTariffs) return change({ tariffs: [...tariffs, createTariff(name, "1000")] });
    void dialog.alert({
      title: t("portal.createService.alerts.limitTitle"),
      message: t("portal.createService.alerts.maxTariffs"),
    });
  };
  const edit = (key: string, changes: Partial<TariffRow>) =>
    change({ tariffs: tariffs.map((row) => (row.key === key ? { ...row, ...changes } : row)) });
  const makeDefault = (key: string) =>
    change({ tariffs: tariffs.map((row) => ({ ...row, isDefault: row.key === key })) });
  return (
    <View style={styles.section}>
      <View style={styles.top}>
        <Text kind="heading" style={styles.title}>
          {t("portal.createService.sections.tariffs")}
        </Text>
        <Chip icon={Plus} title={t("common.add")} onPress={add} />
      </View>
      {tariffs.map((row) => (
        <TariffCard
          key={row.key}
          row={row}
          onChange={(changes) => edit(row.key, changes)}
          onMakeDefault={() => makeDefault(row.key)}
          onRemove={
            tariffs.length > 1 ? () => change({ tariffs: removeTariff(tariffs, row.key) }) : undefined
          }
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  top: { flexDirection: "row", alignItems: "center", gap: 12 },
  title: { flex: 1 },
});
