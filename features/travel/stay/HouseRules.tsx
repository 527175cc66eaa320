/*
 * Lists the rules of a stay: the restrictions that are switched on, the minimum stay, and the
 * host's own words if there are any. The row for the minimum stay doesn't depend on a condition,
 * so the section has content even when the host set no rules.
 */
import { useTranslation } from "core/language/useTranslation";
import { Section } from "core/ui/Section";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import CircleCheck from "lucide-react-native/icons/circle-check";
import Clock from "lucide-react-native/icons/clock";
import { StyleSheet, View } from "react-native";
import type { Shelter } from "../shelterRecords";

export function HouseRules({ shelter }: { shelter: Shelter }) {
  const { t } = useTranslation();
  const { inks } = useTheme();
  const { houseRules, minStay } = shelter;
  // The names serve twice, as fields of `Shelter` and as the last part of the translation key,
  // such as `travel.stay.noSmoking`. A further flag needs both. The order here is the order on the
  // screen.
  const flags = (["vegetarianOnly", "noSmoking", "noAlcohol"] as const).filter((flag) => shelter[flag]);
  return (
    <Section title={t("travel.stay.rules")}>
      {flags.map((flag) => (
        <Rule key={flag} icon={CircleCheck} color={inks.success} text={t(`travel.stay.${flag}`)} />
      ))}
      <Rule
        icon={Clock}
        color={inks.secondary}
        text={t("travel.stay.minStay", { days: t("travel.days", { count: minStay }) })}
      />
      {houseRules ? <Text selectable>{houseRules}</Text> : null}
    </Section>
  );
}

/**
 * One row with an icon. The text takes the remaining width, so a long rule wraps beside its icon.
 */
const Rule = ({ icon: Icon, color, text }: { icon: LucideIcon; color: string; text: string }) => (
  <View style={styles.rule}>
    <Icon size={20} color={color} />
    <Text style={styles.fill}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  rule: { flexDirection: "row", alignItems: "center", gap: 10 },
  fill: { flex: 1 },
});
