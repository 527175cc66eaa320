/*
 * Shows a service's tariffs as a group of radio cards, or a notice if there are none. The choice
 * is kept by the parent: selectedTariffId decides which card is marked, and a press only hands the
 * whole tariff to onSelect.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { SideBySide } from "core/ui/SideBySide";
import { MaxFontScale, Text } from "core/ui/Text";
import { Touchable } from "core/ui/Touchable";
import { useTheme } from "core/ui/useTheme";
import Check from "lucide-react-native/icons/check";
import Clock from "lucide-react-native/icons/clock";
import Sparkles from "lucide-react-native/icons/sparkles";
import { StyleSheet, View } from "react-native";
import type { ServiceTariff } from "../../serviceRecords";

interface Props {
  tariffs?: ServiceTariff[];
  /**
   * If this is undefined or matches no tariff, no card is marked. The default tariff is not filled
   * in here, so the parent has to pass its id.
   */
  selectedTariffId?: number;
  onSelect: (tariff: ServiceTariff) => void;
}

export function TariffSelector({ tariffs = [], selectedTariffId, onSelect }: Props) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // A missing list and an empty one end up here alike, because tariffs defaults to an empty array.
  if (tariffs.length === 0)
    return (
      <View style={[styles.empty, { backgroundColor: colors.surface, borderColor: colors.border }]}>
        <Text tone="secondary" align="center">
          {t("portal.tariffSelector.empty")}
        </Text>
      </View>
    );
  return (
    <SideBySide gap={10} itemWidth={168} role="radiogroup">
      {tariffs.map((tariff) => (
        <TariffCard
          key={tariff.id}
          tariff={tariff}
          isChosen={tariff.id === selectedTariffId}
          onPress={() => onSelect(tariff)}
        />
      ))}
    </SideBySide>
  );
}

interface CardProps {
  tariff: ServiceTariff;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * The choice shows in the colours and the check mark only. Border widths are the same in both
 * states, so choosing a card does not shift its content. The badge follows isDefault and stays
 * whichever card is chosen.
 */
function TariffCard({ tariff, isChosen, onPress }: CardProps) {
  const { t } = useTranslation();
  const { colors, onAccent } = useTheme();
  const { name, price, durationMinutes, sessionsCount, isDefault } = tariff;
  const cost = useFormat().price(price, "₵");
  const minutes = t("portal.tariffSelector.minutes", { count: durationMinutes });
  // False for a single session, so that filter(Boolean) drops it below together with its
  // separator. One session of 60 minutes shows the minutes alone; with five sessions, the minutes
  // and the count are joined by a dot.
  const sessions = sessionsCount > 1 && t("portal.serviceDetail.sessionsCount", { count: sessionsCount });
  const length = [minutes, sessions].filter(Boolean).join(" · ");
  return (
    <Touchable
      role="radio"
      selected={isChosen}
      onPress={onPress}
      style={[
        styles.card,
        {
          backgroundColor: isChosen ? colors.accentSoft : colors.surfaceElevated,
          borderColor: isChosen ? colors.accent : colors.border,
        },
      ]}
    >
      <View style={styles.top}>
        <View
          style={[
            styles.circle,
            { borderColor: isChosen ? colors.accent : colors.textSecondary },
            isChosen && { backgroundColor: colors.accent },
          ]}
        >
          {isChosen ? <Check size={14} strokeWidth={3} color={onAccent} /> : null}
        </View>
        {isDefault ? (
          <View style={[styles.badge, { backgroundColor: colors.accent }]}>
            <Sparkles size={10} color={onAccent} />
            <MaxFontScale value={1}>
              <Text kind="caption" lines={1} style={[styles.badgeText, { color: onAccent }]}>
                {t("portal.tariffSelector.popular")}
              </Text>
            </MaxFontScale>
          </View>
        ) : null}
      </View>
      <Text kind="strong" lines={2} style={styles.name}>
        {name}
      </Text>
      <Text kind="title">{cost}</Text>
      <View style={styles.length}>
        <Clock size={13} color={colors.textSecondary} />
        <Text kind="caption" tone="secondary">
          {length}
        </Text>
      </View>
    </Touchable>
  );
}

/**
 * The name reserves 40, two lines of 20, so prices line up between cards with short and long names
 * at the normal font size. The badge has a fixed height of 19, which is why its text sits in a
 * MaxFontScale of 1: enlarged text would not fit.
 */
const styles = StyleSheet.create({
  empty: { padding: 20, borderRadius: 16, borderWidth: 1 },
  card: { padding: 14, gap: 6, borderRadius: 18, borderWidth: 1.5 },
  top: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", minHeight: 22 },
  circle: {
    width: 22,
    height: 22,
    borderRadius: 11,
    borderWidth: 1.5,
    alignItems: "center",
    justifyContent: "center",
  },
  badge: {
    flexDirection: "row",
    alignItems: "center",
    gap: 3,
    paddingHorizontal: 7,
    height: 19,
    borderRadius: 10,
  },
  badgeText: { fontSize: 11, lineHeight: 14, fontWeight: "800" },
  name: { fontSize: 15, lineHeight: 20, minHeight: 40 },
  length: { flexDirection: "row", alignItems: "center", gap: 5 },
});
