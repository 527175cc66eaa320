/*
 * Shows one tariff of a service as a row, with its name and details on the left and its price on
 * the right. The default tariff stands out through accent colours and a badge that sits across the
 * row's upper edge.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";
import type { ServiceTariff } from "../serviceRecords";

export function TariffRow({ tariff }: { tariff: ServiceTariff }) {
  const { t } = useTranslation();
  const format = useFormat();
  const { colors, onAccent } = useTheme();
  const { name, price, isDefault, durationMinutes, sessionsCount } = tariff;
  // Details that say nothing are dropped: a duration of 0 and a single session. A tariff of 60
  // minutes and 1 session shows just the duration, while one of 60 minutes and 5 sessions shows
  // both.
  const details = [
    durationMinutes > 0 && t("portal.serviceDetail.durationMinutes", { count: durationMinutes }),
    sessionsCount > 1 && t("portal.serviceDetail.sessionsCount", { count: sessionsCount }),
  ].filter((detail) => detail !== false);
  return (
    <View
      style={[
        styles.row,
        {
          backgroundColor: isDefault ? colors.accentSoft : colors.surfaceElevated,
          borderColor: isDefault ? colors.accent : colors.border,
        },
        isDefault && styles.popular,
      ]}
    >
      {isDefault ? (
        <Text kind="caption" style={[styles.badge, { backgroundColor: colors.accent, color: onAccent }]}>
          {t("portal.serviceDetail.popular")}
        </Text>
      ) : null}
      <View style={styles.words}>
        <Text kind="strong">{name}</Text>
        <View style={styles.details}>
          {details.map((detail) => (
            <Text
              key={detail}
              kind="caption"
              tone="secondary"
              style={[styles.detail, { borderColor: colors.border }]}
            >
              {detail}
            </Text>
          ))}
        </View>
      </View>
      <Text kind="heading" isHeading={false}>
        {format.price(price, "₵")}
      </Text>
    </View>
  );
}

/**
 * The badge is positioned absolutely and reaches 10 above the row, so it takes no room in the
 * layout. The default row's extra top margin of 8 keeps it clear of whatever stands above.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    padding: 14,
    borderRadius: 18,
    borderWidth: 1,
  },
  popular: { marginTop: 8 },
  badge: {
    position: "absolute",
    top: -10,
    left: 14,
    paddingHorizontal: 10,
    borderRadius: 10,
    overflow: "hidden",
    fontSize: 11,
    fontWeight: "700",
  },
  words: { flex: 1, gap: 6 },
  details: { flexDirection: "row", flexWrap: "wrap", gap: 6 },
  detail: { paddingHorizontal: 8, paddingVertical: 1, borderRadius: 10, borderWidth: 1 },
});
