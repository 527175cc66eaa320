import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { IconButton } from "core/ui/IconButton";
import { Text } from "core/ui/Text";
import Pencil from "lucide-react-native/icons/pencil";
import { StyleSheet, View } from "react-native";
import type { VideoTariff } from "../circleRecords";
import { useTariffTitle } from "./useTariffTitle";

export function TariffRow({ tariff, onEdit }: { tariff: VideoTariff; onEdit: () => void }) {
  const { t } = useTranslation();
  const format = useFormat();
  const titleOf = useTariffTitle();
  const { code, priceQmx, durationMinutes, isActive } = tariff;
  const facts = [
    `${format.number(priceQmx)} QMX`,
    `${format.number(durationMinutes)} ${t("common.min")}`,
    t(isActive ? "videoTariffs.active" : "videoTariffs.inactive"),
  ];
  return (
    <Card style={styles.card}>
      <View style={styles.texts}>
        <Text kind="strong">{titleOf(code)}</Text>
        <Text kind="caption" tone="secondary">
          {facts.join(" • ")}
        </Text>
      </View>
      <IconButton icon={Pencil} label={`${t("common.edit")}, ${titleOf(code)}`} onPress={onEdit} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", paddingVertical: 12, paddingRight: 8 },
  texts: { flex: 1, gap: 2 },
});
