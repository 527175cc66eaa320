/*
 * Lists the pilgrimages linked to a holy place, each as a card that leads to its details. City
 * names and dates pass through the language-dependent helpers before they are joined into one
 * line.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { open } from "core/navigation/open";
import { Card } from "core/ui/Card";
import { Row } from "core/ui/Row";
import { Text } from "core/ui/Text";
import Footprints from "lucide-react-native/icons/footprints";
import { StyleSheet, View } from "react-native";
import type { HolyPlace } from "../dhamaRecords";

/** Pilgrimages that include this place. */
export function Yatras({ yatras }: { yatras: HolyPlace["linkedYatras"] }) {
  const { t } = useTranslation();
  const format = useFormat();
  const names = usePlaceNames();
  // Must stay below the hooks, which React requires in the same order on each render.
  if (yatras.length === 0) return null;
  return (
    <View style={styles.part}>
      <Text kind="heading">{t("dhama.yatraSection")}</Text>
      {yatras.map(({ id, title, startCity, startDate }) => (
        <Card key={id} style={styles.card}>
          <Row
            icon={Footprints}
            title={title}
            // A date that can't be parsed is shown as it is.
            detail={[names.city(startCity), startDate && (format.numericDay(startDate) || startDate)]
              .filter(Boolean)
              .join(" · ")}
            onPress={() => open("YatraDetail", { yatraId: id })}
          />
        </Card>
      ))}
    </View>
  );
}

/**
 * The small vertical padding keeps the cards low, as each holds a single row.
 */
const styles = StyleSheet.create({
  part: { gap: 10, marginTop: 4 },
  card: { paddingVertical: 4, paddingHorizontal: 12 },
});
