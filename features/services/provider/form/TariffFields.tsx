import { useTranslation } from "core/language/useTranslation";
import { Chip } from "core/ui/Chip";
import { dialog } from "core/ui/dialog";
import type { Form } from "core/ui/FormField";
import { FormRows } from "core/ui/FormRows";
import { Text } from "core/ui/Text";
import Plus from "lucide-react-native/icons/plus";
import { StyleSheet, View } from "react-native";
import { createTariff, keepDefault, maxTariffs, type ServiceValues } from "./serviceValues";
import { TariffCard } from "./TariffCard";

/** The service's tariffs. */
export function TariffFields({ form: { values, change } }: { form: Form<ServiceValues> }) {
  const { t } = useTranslation();
  const { tariffs } = values;
  const add = () => {
    const name = t("portal.createService.tariffs.newTariffName", { index: tariffs.length + 1 });
    if (tariffs.length < maxTariffs) return change({ tariffs: [...tariffs, createTariff(name, "1000")] });
    void dialog.alert({
      title: t("portal.createService.alerts.limitTitle"),
      message: t("portal.createService.alerts.maxTariffs"),
    });
  };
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
      <FormRows rows={tariffs} onChange={(rows) => change({ tariffs: keepDefault(rows) })}>
        {(row) => <TariffCard {...row} onMakeDefault={() => makeDefault(row.row.key)} />}
      </FormRows>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  top: { flexDirection: "row", alignItems: "center", gap: 12 },
  title: { flex: 1 },
});
