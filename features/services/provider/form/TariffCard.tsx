import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Field } from "core/ui/Field";
import type { FormRow } from "core/ui/FormRows";
import { IconButton } from "core/ui/IconButton";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Trash from "lucide-react-native/icons/trash-2";
import { StyleSheet, View } from "react-native";
import type { TariffRow } from "./serviceValues";

interface Props extends FormRow<TariffRow> {
  onMakeDefault: () => void;
}

export function TariffCard({ row, isOnly, change, remove, onMakeDefault }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  return (
    <Card style={styles.card}>
      <View style={styles.top}>
        <Touchable
          role="radio"
          label={t("portal.createService.tariffs.isDefault")}
          selected={row.isDefault}
          onPress={onMakeDefault}
          style={styles.mark}
        >
          <View style={[styles.ring, { borderColor: row.isDefault ? colors.accent : colors.textSecondary }]}>
            {row.isDefault ? <View style={[styles.dot, { backgroundColor: colors.accent }]} /> : null}
          </View>
        </Touchable>
        <View style={styles.fill}>
          <Field
            placeholder={t("portal.createService.placeholders.tariffName")}
            value={row.name}
            onChange={(name) => change({ name })}
            maxLength={200}
          />
        </View>
        {isOnly ? null : (
          <IconButton
            icon={Trash}
            color={colors.danger}
            label={t("portal.createService.tariffs.remove")}
            onPress={remove}
          />
        )}
      </View>
      <View style={styles.numbers}>
        <View style={styles.fill}>
          <Field
            label={t("portal.createService.tariffs.priceLabel")}
            value={row.price}
            onChange={(price) => change({ price })}
            keyboardType="number-pad"
            maxLength={9}
          />
        </View>
        <View style={styles.fill}>
          <Field
            label={t("portal.createService.tariffs.durationLabel")}
            value={row.durationMinutes}
            onChange={(durationMinutes) => change({ durationMinutes })}
            keyboardType="number-pad"
            maxLength={4}
          />
        </View>
        <View style={styles.fill}>
          <Field
            label={t("portal.createService.tariffs.sessionsLabel")}
            value={row.sessionsCount}
            onChange={(sessionsCount) => change({ sessionsCount })}
            keyboardType="number-pad"
            maxLength={3}
          />
        </View>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  top: { flexDirection: "row", alignItems: "center", gap: 6 },
  mark: { alignItems: "center", justifyContent: "center", marginLeft: -10 },
  ring: {
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 2,
    alignItems: "center",
    justifyContent: "center",
  },
  dot: { width: 12, height: 12, borderRadius: 6 },
  numbers: { flexDirection: "row", gap: 8 },
  fill: { flex: 1, minWidth: 0 },
});
